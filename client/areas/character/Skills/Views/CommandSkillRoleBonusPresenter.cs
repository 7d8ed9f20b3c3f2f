/*
 * Shows what a command skill gains in each role, one row per role, and redraws the rows as new
 * bonuses arrive. The outer presenter prepares its rows once, then hands each its list whenever
 * the observable emits. A row keeps the latest list in a field that both its drawing and its tap
 * handler read, so the popup matches what was drawn last.
 */
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>What a command skill gains in each of the four roles.</summary>
public sealed class CommandSkillRoleBonusPresenter : SolvanePresenterBase<IObservable<IReadOnlyDictionary<RoleType, CommandSkillRoleBonusList>>>
{
    /// <summary>In the order of the roles.</summary>
    [Stored]
    public CommandSkillRoleBonusRolePresenter[] RoleBonusRoles { get; set; } = [];

    public override void Initialize(IObservable<IReadOnlyDictionary<RoleType, CommandSkillRoleBonusList>> bonuses, SceneSharedParameters sceneShared)
    {
        // The rows get null as no bonuses are known yet, so this only binds their buttons. Inside
        // the subscription it would add another tap handler at each emission.
        Array.ForEach(RoleBonusRoles, row => row.Initialize(null, sceneShared));
        bonuses.Subscribe(byRole =>
        {
            // Rows and roles are paired by index, so the array must follow AllRoleTypes; Zip stops
            // at the shorter of the two.
            foreach (var (row, role) in RoleBonusRoles.Zip(JobConstants.AllRoleTypes))
            {
                row.UpdateInfo(byRole[role]);
            }
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>The first two bonuses of one role. A tap tells of all.</summary>
public sealed class CommandSkillRoleBonusRolePresenter : SolvanePresenterBase<CommandSkillRoleBonusList?>
{
    private const int LongValue = 7;

    private CommandSkillRoleBonusMaster[] bonuses = [];

    [Stored]
    public ObservableLongPointerDownTrigger DetailButton { get; set; } = null!;

    [Stored]
    public UIElement[] EffectPanels { get; set; } = [];

    [Stored]
    public DynamicImage[] Icons { get; set; } = [];

    [Stored]
    public TextElement[] RateTexts { get; set; } = [];

    [Stored]
    public RoleIconMiniSetter RoleIcon { get; set; } = null!;

    [Stored]
    public UIElement Splitter { get; set; } = null!;

    [Stored]
    public UIElement NoneText { get; set; } = null!;

    [Stored]
    public UIElement ExcludShadow { get; set; } = null!;

    public override void Initialize(CommandSkillRoleBonusList? list, SceneSharedParameters sceneShared)
    {
        // The lambda reads the field at the tap, not here. An empty array opens nothing; otherwise
        // the popup gets the whole array, also the bonuses that have no panel.
        DetailButton
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => bonuses is [] ? Observable.ReturnUnit() : NavigationService.Current.ShowPopupAsync(new RoleBonusDetailPopupSceneArgs(bonuses)))
            .AddTo(LifetimeDisposables);
        if (list is not null)
        {
            UpdateInfo(list);
        }
    }

    public void UpdateInfo(CommandSkillRoleBonusList list)
    {
        bonuses = list.RoleBonuses;
        RoleIcon.RoleType = list.RoleType;
        foreach (var (slot, panel) in EffectPanels.Index())
        {
            // With one bonus and two panels, slot 0 is filled while slot 1 is hidden and keeps its
            // old icon and text.
            panel.Show(slot < bonuses.Length);
            if (bonuses.ElementAtOrDefault(slot) is { } bonus)
            {
                Icons[slot].Bind(bonus.Icon);
                RateTexts[slot].Text = bonus.ValueString;
                // A text of 6 characters gets size 16, one of 7 gets 14.
                RateTexts[slot].Source!.FontSize = bonus.ValueString is { Length: >= LongValue } ? 14 : 16;
            }
        }

        Splitter.ShowInPlace(bonuses.Length >= 2);
        NoneText.ShowInPlace(bonuses is []);
        ExcludShadow.Show(list.IsExcludedBonus);
    }
}
