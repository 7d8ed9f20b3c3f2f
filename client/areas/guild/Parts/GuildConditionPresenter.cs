using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.General;
using Solvane.Quorin.Data.GuildBattle;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>What the first choice of a form's fields means.</summary>
public enum ConditionPurpose
{
    /// <summary>Anything will do.</summary>
    Search,

    /// <summary>Any time will do; the rest isn't set.</summary>
    Wish,

    /// <summary>The guild doesn't fight.</summary>
    Entry,
}

/// <summary>The form for two times, atmosphere, experience, joining at once and roles. A screen collapses the rows that it doesn't ask.</summary>
public sealed class GuildConditionPresenter : SolvanePresenterBase<ConditionPurpose>
{
    /// <summary>Whether both fields can ask for the same time.</summary>
    [Stored]
    public bool AllowsSameTime { get; set; }

    [Stored]
    public SelectListPopupPresenter BattleTimeFirst { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter BattleTimeSecond { get; set; } = null!;

    [Stored]
    public UIElement BattleTime2ndPanel { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter Atmosphere { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter Experience { get; set; } = null!;

    [Stored]
    public SelectListPopupPresenter AutoJoin { get; set; } = null!;

    [Stored]
    public RoleTogglesPresenter RoleToggles { get; set; } = null!;

    public GuildSearchCondition Condition
    {
        get => new GuildSearchCondition
        {
            BattleEntryId1 = int.Parse(BattleTimeFirst.SelectedKey.Value!),
            BattleEntryId2 = int.Parse(BattleTimeSecond.SelectedKey.Value!),
            Atmosphere = Enum.Parse<Atmosphere>(Atmosphere.SelectedKey.Value!),
            Experience = Enum.Parse<Experience>(Experience.SelectedKey.Value!),
            AutoJoin = bool.Parse(AutoJoin.SelectedKey.Value!),
        }.With(RoleToggles.Roles);
        set
        {
            (BattleTimeFirst.SelectedKey.Value, BattleTimeSecond.SelectedKey.Value) = ($"{value.BattleEntryId1}", $"{value.BattleEntryId2}");
            (Atmosphere.SelectedKey.Value, Experience.SelectedKey.Value, AutoJoin.SelectedKey.Value) = ($"{value.Atmosphere}", $"{value.Experience}", $"{value.AutoJoin}");
            RoleToggles.Roles = value.GetRoles() == default ? WantedRoles.All : value.GetRoles();
        }
    }

    /// <summary>Also tells at once.</summary>
    public IObservable<Unit> OnChanged => new[] { BattleTimeFirst, BattleTimeSecond, Atmosphere, Experience, AutoJoin }
        .Select(static select => select.SelectedKey.ToUnit()).Append(RoleToggles.OnChanged).Merge();

    public override void Initialize(ConditionPurpose purpose, SceneSharedParameters sceneShared)
    {
        var (isEntry, isSearch) = (purpose == ConditionPurpose.Entry, purpose == ConditionPurpose.Search);
        var times = isEntry ? GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithNoEntry : GuildBattleEntryMasterCache.FromTimeStringbyEntryIdWithAnyTime;
        foreach (var (own, other) in new[] { (BattleTimeFirst, BattleTimeSecond), (BattleTimeSecond, BattleTimeFirst) })
        {
            Offer(own, isEntry ? Term.Guild.SelectBattleTimePopup : Term.Guild.BattleTime, times);
            own.SelectedKey.Subscribe(key => other.DisableList = AllowsSameTime || key is null or "0" ? [] : [key]).AddTo(LifetimeDisposables);
        }

        Offer(Atmosphere, Term.Guild.Atmosphere, isSearch ? SelectListExtentions.AtmosphereSearchSelectList : SelectListExtentions.AtmosphereSelectList);
        Offer(Experience, Term.Guild.Experience, isSearch ? SelectListExtentions.ExperienceSearchSelectList : SelectListExtentions.ExperienceSelectList);
        Offer(AutoJoin, Term.Guild.AutoJoin, SelectListExtentions.OnOffBooleanList);
        BattleTime2ndPanel.Show(!GuildBattleParameterMasterCache.DisabledSecondEntry);
        RoleToggles.Initialize(Unit.Default, sceneShared);
        Condition = new();

        void Offer(SelectListPopupPresenter select, Term.Guild title, IEnumerable<KeyValuePair<string, string>> choices) =>
            select.Initialize(new() { Title = title.GetTerm(), SelectList = choices.ToChoices() }, sceneShared);
    }
}
