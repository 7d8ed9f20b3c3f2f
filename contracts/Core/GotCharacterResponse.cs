using Solvane.Share.Responses.Gacha;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Share.Responses.Shared.GettingItems;

[MessagePackObject]
public class GotCharacterResponse
{
    /// <summary>The acquisition result.</summary>
    [Key(0)]
    public CharacterGetResultResponse CharacterGetResult { get; set; } = null!;

    [Key(1)]
    public SolvaneObjectResponse[] LevelExcessRewards { get; set; } = null!;

    [Key(2)]
    public SolvaneObjectResponse[] SkillLevelExcessRewards { get; set; } = null!;
}
