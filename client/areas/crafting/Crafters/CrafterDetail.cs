using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>How far the player's crafter has come.</summary>
public sealed class CrafterDetail(CrafterDetailResponse response) : DisposableLogicBase
{
    public string Name => response.Name;

    public CraftCategory CraftCategory => response.CraftCategory;

    public int CrafterLevel => response.CrafterLevel;

    /// <summary>Gathered within the present level.</summary>
    public long CrafterCurrentGaugeExp => response.CrafterCurrentGaugeExp;

    public long CrafterMaxGaugeExp => response.CrafterMaxGaugeExp;

    /// <summary>Those still to be learnt come first.</summary>
    public CrafterSkill[] CrafterSkills { get; } =
        [.. response.CrafterSkillResponses.OrderBy(static skill => (skill.IsAvailable, skill.CrafterSkillId)).Select(static skill => new CrafterSkill(skill))];

    public static IObservable<CrafterDetail> CreateAsync() => new SolvaneClient().Accessory.GetCrafterDetailAsync().Select(static reply => new CrafterDetail(reply));
}

/// <summary>Something that a crafter learns at a level.</summary>
public sealed class CrafterSkill(CrafterSkillResponse response) : DisposableLogicBase
{
    public int CrafterSkillId => response.CrafterSkillId;

    public string Name => response.Name;

    public string Desc => response.Desc;

    public int SkillLevel => response.SkillLevel;

    public int RequireLevel => response.RequireLevel;

    public bool IsAvailable => response.IsAvailable;

    public IObservable<Sprite?> Icon => field ??= response.Icon.LoadSpriteAsync();

    /// <summary>The level that it has, or what the crafter gains when he learns it.</summary>
    public string LevelText => $"{(!IsAvailable && SkillLevel == 1 ? "+" : "")}{Term.Shared.StatusLevel.GetTerm()}{(IsAvailable ? SkillLevel : 1)}";
}
