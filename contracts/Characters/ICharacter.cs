/*
 * Remote contract for characters: a skill description is only asked for, while evolution, level
 * growth and skill growth use up materials.
 */
using Solvane.Share.Responses.Character;

namespace Solvane.Service.Api;

public interface ICharacter : IRemoteService<ICharacter>
{
    [OnlyAsks]
    UnaryResult<string> GetSkillDescAsync(int commandSkillId, int skillLevel, int extraSkillLevel);

    UnaryResult<EvolutionResultResponse> UseEvolutionMaterialAsync(int characterId);

    UnaryResult<GrowExecuteResultResponse> UseGrowMaterialAsync(int characterId, string[] materialStrings);

    /// <summary>
    /// Takes character group ids, where the single growth calls take one character id.
    /// </summary>
    UnaryResult<GrowBulkExecuteResultResponse> UseGrowMaterialBulkAsync(int[] groupIds, string[] materialStrings);

    UnaryResult<GrowExecuteResultResponse> UseSkillGrowMaterialAsync(int characterId, string[] materialStrings);
}
