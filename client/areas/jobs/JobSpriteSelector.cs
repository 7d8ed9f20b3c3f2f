using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Job.Scripts;

public static class JobCommon
{
    /// <summary>The tint of what the player doesn't have yet.</summary>
    public static readonly Color Unlit = new(0.55f, 0.53f, 0.7f, 1);
}

/// <summary>The pictures of boards. Frames come in pairs: dark, then lit.</summary>
public sealed class JobSpriteSelector : ScriptComponent
{
    [Stored]
    private RoleIconMiniSpriteSelector roles = null!;

    [Stored]
    private Sprite[] roundFrames = [];

    [Stored]
    private Sprite[] spSkillFrames = [];

    [Stored]
    private Sprite[] jobSkillFrames = [];

    [Stored]
    private Sprite[] jobFrames = [];

    [Stored]
    private Sprite lockedIconFore = null!;

    [Stored]
    private Sprite unLockedIconFore = null!;

    [Stored]
    private Sprite targetAll = null!;

    [Stored]
    private Sprite targetJobOnly = null!;

    public Sprite? GetStartNodeSprite(RoleType roleType) => roles.GetSprite(roleType);

    public Sprite GetLockIconForeSprite(bool isLocked) => isLocked ? lockedIconFore : unLockedIconFore;

    public Sprite GetFrameSprite(JobBoardNodeType nodeType, bool isActivated) => (nodeType switch
    {
        JobBoardNodeType.AdvancedJobEvolution => jobFrames,
        JobBoardNodeType.JobSkillLevelUp or JobBoardNodeType.JobSkillEffectLevelUp => jobSkillFrames,
        _ => nodeType.HasFlag(JobBoardNodeType.SpSkill) ? spSkillFrames : roundFrames,
    })[isActivated ? 1 : 0];

    /// <summary>The mark of whom a node serves; none where that goes without saying.</summary>
    public Sprite? GetTargetJobIconSprite(JobBoardNodeType type, RoleType roleType) => type switch
    {
        JobBoardNodeType.JobSpSkill or JobBoardNodeType.JobSkillEffectLevelUp => targetJobOnly,
        JobBoardNodeType.RoleSpSkill => roles.GetSprite(roleType),
        JobBoardNodeType.SpSkill => targetAll,
        _ => null,
    };
}
