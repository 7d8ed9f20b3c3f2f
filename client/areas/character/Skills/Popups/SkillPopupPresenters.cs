/*
 * Draws the contents of the popups for mode skills, computer-played members' skills, support
 * skills and role bonuses. The first two listen to a stream and redraw whenever it brings a skill,
 * while the rows for support skills and role bonuses get their model in Initialize. A support
 * skill row can still change later through its Skill and IsLocked properties. Subscriptions go
 * into LifetimeDisposables, so that they end with the presenter.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Menu.Presenters;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Skill;

namespace Solvane.Quorin.Areas.Skill.Presenters;

/// <summary>The skill with which a job goes all out.</summary>
public sealed class ModeSkillDetailPresenter : SkillDescriptionPresenterBase<IObservable<ModeSkillMasterResponse>>
{
    [Stored]
    public ModeSkillThumbnailPresenter Thumbnail { get; set; } = null!;

    [Stored]
    public TextElement CostText { get; set; } = null!;

    [Stored]
    public TextElement EffectTimeText { get; set; } = null!;

    public override void Initialize(IObservable<ModeSkillMasterResponse> skills, SceneSharedParameters sceneShared)
    {
        BindDescription(sceneShared);
        // The thumbnail subscribes to the same stream by itself, so each skill reaches it and the
        // texts below separately.
        Thumbnail.Initialize(skills, sceneShared);
        skills.Subscribe(skill =>
        {
            (SkillNameText.Text, CostText.Text, EffectTimeText.Text) = (skill.Name, $"{skill.Cost}", $"{skill.EffectTime}");
            ChargeTimeText?.Text = $"{skill.RecastTime}";
            ShowDescription(skill.Desc);
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>
/// Rebinds the icon for each skill from the stream and draws nothing before the first.
/// </summary>
public sealed class ModeSkillThumbnailPresenter : SolvanePresenterBase<IObservable<ModeSkillMasterResponse>>
{
    [Stored]
    public DynamicImage SkillIcon { get; set; } = null!;

    public override void Initialize(IObservable<ModeSkillMasterResponse> skills, SceneSharedParameters sceneShared) =>
        skills.Subscribe(skill => SkillIcon.Bind(skill.Icon.LoadSpriteAsync())).AddTo(LifetimeDisposables);
}

/// <summary>A command skill of a member whom the computer plays.</summary>
public sealed class CpuPlayerSkillDetailPresenter : SkillDescriptionPresenterBase<IReadOnlyReactiveProperty<CpuPlayerProfileCommandSkill>>
{
    [Stored]
    public CpuPlayerProfileCommandThumbnailPresenter Thumbnail { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<CpuPlayerProfileCommandSkill> skills, SceneSharedParameters sceneShared)
    {
        BindDescription(sceneShared);
        Thumbnail.EnableClick.Value = false;
        // Initialize needs a first skill, so it waits for one and runs just once. This
        // subscription must stay above the next, which writes to Model for that same first skill
        // and would otherwise reach a thumbnail that isn't set up.
        skills.Take(1).Subscribe(first => Thumbnail.Initialize(first, sceneShared)).AddTo(LifetimeDisposables);
        skills.Subscribe(skill =>
        {
            Thumbnail.Model.Value = skill;
            SkillNameText.Text = skill.Master!.Name;
            ChargeTimeText?.Text = $"{skill.Master.InitialChargeTimeFrom}";
            ShowDescription(skill.Desc);
        }).AddTo(LifetimeDisposables);
    }
}

public sealed class SupportSkillDetailCollectionPresenter : RowListPresenter<ISupportSkill, SupportSkillDetailPresenter>;

/// <summary>A support skill and what it does. One that isn't reached yet is grey.</summary>
public sealed class SupportSkillDetailPresenter : SolvanePresenterBase<ISupportSkill>
{
    [Stored]
    public DynamicImage SkillIcon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public UIElement? LockImage { get; set; }

    /// <summary>Tells how it is reached.</summary>
    [Stored]
    public UIElement? LockNote { get; set; }

    /// <summary>
    /// Writing another skill here redraws icon and texts; the popup scene also reads it to find out
    /// which skill a row shows.
    /// </summary>
    public ReactiveProperty<ISupportSkill> Skill { get; } = new();

    public ReactiveProperty<bool> IsLocked { get; } = new(false);

    public override void Initialize(ISupportSkill first, SceneSharedParameters sceneShared)
    {
        // Set before the subscription, which runs at once with the present value and would meet
        // null otherwise.
        Skill.Value = first;
        Skill.Subscribe(skill =>
        {
            SkillIcon.Bind(skill.GetIcon());
            (NameText.Text, DescText.Text) = (skill.NameAndRate(), skill.DescAndFormatLimitRate() ?? "");
        }).AddTo(LifetimeDisposables);
        // Runs at once with false, so a row starts unlocked and changes when the scene sets the
        // lock after filling the list.
        IsLocked.Subscribe(isLocked =>
        {
            SupportSkillIconPresenter.Darken(SkillIcon.Image, isLocked);
            LockImage?.ShowInPlace(isLocked);
            LockNote?.Show(isLocked);
        }).AddTo(LifetimeDisposables);
    }
}

public sealed class CommandSkillRoleBonusDetailCollectionPresenter : RowListPresenter<CommandSkillRoleBonusMaster, CommandSkillRoleBonusDetailPresenter>;

public sealed class CommandSkillRoleBonusDetailPresenter : SolvanePresenterBase<CommandSkillRoleBonusMaster>
{
    [Stored]
    public DynamicImage RoleBonusIcon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    public override void Initialize(CommandSkillRoleBonusMaster bonus, SceneSharedParameters sceneShared)
    {
        RoleBonusIcon.Bind(bonus.Icon);
        // Empty parts vanish together with their line: name A with value +5% and no description
        // gives A, a line break and [+5%].
        NameText.Text = bonus.Name + InBrackets(bonus.ValueString) + InBrackets(bonus.Description);

        static string InBrackets(string? text) => string.IsNullOrEmpty(text) ? "" : $"\n[{text}]";
    }
}
