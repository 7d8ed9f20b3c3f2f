/*
 * Calls the character service over gRPC. A method packs its arguments into bytes and hands them to
 * Call with the static descriptor of the same name, and the type argument of Call says what the
 * reply is read as. Arguments are packed by position, without names, so their order and types are
 * part of the contract with the server.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Character;

namespace Solvane.Service.Api;

public class ICharacterClient(CallInvoker callInvoker, IFormatterResolver resolver) : ServiceClient<ICharacter>(callInvoker, resolver), ICharacter
{
    /// <summary>
    /// The string is the name of the remote method, without the Async suffix. Descriptors carry
    /// only bytes, so the compiler can't catch a wrong one.
    /// </summary>
    public static readonly Method<byte[], byte[]> GetSkillDescMethod = UnaryMethod("GetSkillDesc");
    public static readonly Method<byte[], byte[]> UseEvolutionMaterialMethod = UnaryMethod("UseEvolutionMaterial");
    public static readonly Method<byte[], byte[]> UseGrowMaterialMethod = UnaryMethod("UseGrowMaterial");
    public static readonly Method<byte[], byte[]> UseGrowMaterialBulkMethod = UnaryMethod("UseGrowMaterialBulk");
    public static readonly Method<byte[], byte[]> UseSkillGrowMaterialMethod = UnaryMethod("UseSkillGrowMaterial");

    public UnaryResult<string> GetSkillDescAsync(int commandSkillId, int skillLevel, int extraSkillLevel) =>
        Call<string>(GetSkillDescMethod, Pack(commandSkillId, skillLevel, extraSkillLevel));

    public UnaryResult<EvolutionResultResponse> UseEvolutionMaterialAsync(int characterId) =>
        Call<EvolutionResultResponse>(UseEvolutionMaterialMethod, Pack(characterId));

    public UnaryResult<GrowExecuteResultResponse> UseGrowMaterialAsync(int characterId, string[] materialStrings) =>
        Call<GrowExecuteResultResponse>(UseGrowMaterialMethod, Pack(characterId, materialStrings));

    public UnaryResult<GrowBulkExecuteResultResponse> UseGrowMaterialBulkAsync(int[] groupIds, string[] materialStrings) =>
        Call<GrowBulkExecuteResultResponse>(UseGrowMaterialBulkMethod, Pack(groupIds, materialStrings));

    /// <summary>
    /// Takes and returns the same types as UseGrowMaterialAsync; only the descriptor tells the two
    /// calls apart.
    /// </summary>
    public UnaryResult<GrowExecuteResultResponse> UseSkillGrowMaterialAsync(int characterId, string[] materialStrings) =>
        Call<GrowExecuteResultResponse>(UseSkillGrowMaterialMethod, Pack(characterId, materialStrings));
}
