using MessagePack;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Skill.Scripts;

/// <summary>What an active skill gives to players of one role.</summary>
[MessagePackObject(AllowPrivate = true)]
public sealed partial class CommandSkillRoleBonusMaster(CommandSkillRoleBonusMasterResponse response)
{
    [Key(0)]
    private readonly CommandSkillRoleBonusMasterResponse response = response;

    public string Name => response.Name;

    public string ValueString => response.ValueString;

    public string Description => response.Description;

    /// <summary>Added to the cost.</summary>
    public int RoleBonusCost => response.RoleBonusCost;

    /// <summary>Added to the wait.</summary>
    public int RoleBonusWaitTime => response.RoleBonusWaitTime;

    /// <summary>Added to the time until the next use.</summary>
    public int RoleBonusRecastTime => response.RoleBonusRecastTime;

    public AsyncSpriteCache Icon { get; } = new(response.Icon);

    public bool IsViewable => response.IsViewable;

    public SkillBonusType BonusType => response.BonusType;

    /// <summary>One value for each status that the type concerns.</summary>
    public int[] Values => response.Values;
}
