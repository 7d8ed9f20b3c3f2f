using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Deck.Scripts;

/// <summary>A support skill of an accessory in a deck, which counts less in a sub-slot.</summary>
public sealed class DeckAccessorySupportSkill(DeckAccessory deckAccessory, AccessorySupportSkill inner) : ISupportSkill
{
    public int SupportSkillTypeId => inner.SupportSkillTypeId;

    public string Name => inner.Name;

    public string ShortName => inner.ShortName;

    public string Desc => inner.Desc;

    public SupportSkillFireTiming FireTiming => inner.FireTiming;

    public SupportSkillRateType RateType => inner.RateType;

    public int? RateLimit => inner.RateLimit;

    public int LimitOverPointRate => inner.LimitOverPointRate;

    public int Rate => inner.Rate;

    public IReadOnlyCollection<ISupportSkillFeature> Features => inner.Features;

    public SupportSkillRateCalculateType RateCalculateType =>
        deckAccessory.SubSlotNo < 1 ? SupportSkillRateCalculateType.Normal : SupportSkillRateCalculateType.AccessorySubSlot;
}
