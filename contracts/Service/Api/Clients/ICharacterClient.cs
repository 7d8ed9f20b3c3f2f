/*
 * Calls the ICharacter service to read a skill's description and to spend materials on evolving or
 * growing characters. Arguments are packed by position and sent with the static descriptor of the
 * call.
 */
using Grpc.Core;
using MessagePack;
using Solvane.Rpc;
using Solvane.Share.Responses.Character;

namespace Solvane.Service.Api;

public class ICharacterClient : ServiceClient<ICharacter>, ICharacter
{
    private static readonly Method<byte[], byte[]> GetSkillDescMethod = UnaryMethod("ICharacter", "GetSkillDesc");
    private static readonly Method<byte[], byte[]> UseEvolutionMaterialMethod = UnaryMethod("ICharacter", "UseEvolutionMaterial");
    private static readonly Method<byte[], byte[]> UseGrowMaterialMethod = UnaryMethod("ICharacter", "UseGrowMaterial");
    private static readonly Method<byte[], byte[]> UseGrowMaterialBulkMethod = UnaryMethod("ICharacter", "UseGrowMaterialBulk");
    private static readonly Method<byte[], byte[]> UseSkillGrowMaterialMethod = UnaryMethod("ICharacter", "UseSkillGrowMaterial");

    public ICharacterClient()
    {
    }

    public ICharacterClient(CallInvoker callInvoker, IFormatterResolver resolver)
        : base(callInvoker, resolver)
    {
    }

    /// <summary>
    /// Returns the text itself. The two levels are neighbouring ints, so level 5 with 2 extra must
    /// be passed as 5, 2.
    /// </summary>
    public UnaryResult<string> GetSkillDescAsync(int commandSkillId, int skillLevel, int extraSkillLevel) =>
        Call<string>(GetSkillDescMethod, Pack(commandSkillId, skillLevel, extraSkillLevel));

    public UnaryResult<EvolutionResultResponse> UseEvolutionMaterialAsync(int characterId) =>
        Call<EvolutionResultResponse>(UseEvolutionMaterialMethod, Pack(characterId));

    /// <summary>
    /// The strings are passed on as given; their format is not looked at here.
    /// </summary>
    public UnaryResult<GrowExecuteResultResponse> UseGrowMaterialAsync(int characterId, string[] materialStrings) =>
        Call<GrowExecuteResultResponse>(UseGrowMaterialMethod, Pack(characterId, materialStrings));

    /// <summary>
    /// Takes several group ids where UseGrowMaterialAsync takes one character id, and has one
    /// materials array for all of them, not one per group.
    /// </summary>
    public UnaryResult<GrowBulkExecuteResultResponse> UseGrowMaterialBulkAsync(int[] groupIds, string[] materialStrings) =>
        Call<GrowBulkExecuteResultResponse>(UseGrowMaterialBulkMethod, Pack(groupIds, materialStrings));

    /// <summary>
    /// Same arguments and answer type as UseGrowMaterialAsync, so the descriptor alone separates
    /// growing a skill from growing the character.
    /// </summary>
    public UnaryResult<GrowExecuteResultResponse> UseSkillGrowMaterialAsync(int characterId, string[] materialStrings) =>
        Call<GrowExecuteResultResponse>(UseSkillGrowMaterialMethod, Pack(characterId, materialStrings));

    protected override ServiceClient<ICharacter> Create() => new ICharacterClient();
}
