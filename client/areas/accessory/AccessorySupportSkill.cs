using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A support skill of an accessory, and where on it it stands.</summary>
public sealed class AccessorySupportSkill(SupportSkillMasterResponse master, AccessoryEffectCategory effectCategory, int slot, int number) : SupportSkill(master)
{
    public AccessorySupportSkill(AccessorySupportSkillResponse response, Accessory? accessory = null)
        : this(response.Master, response.EffectCategory, response.Slot, response.Number) => Accessory = accessory;

    public SupportSkillMasterResponse Master { get; } = master;

    public AccessoryEffectCategory EffectCategory => effectCategory;

    public int Slot => slot;

    public int Number => number;

    /// <summary>None for skills that are only shown.</summary>
    public Accessory? Accessory { get; }
}
