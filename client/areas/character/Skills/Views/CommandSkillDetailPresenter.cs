/*
 * Draws all details of a command skill and leads on to its level bonuses. ShowSkill handles each
 * skill from the stream and keeps it in shown, which the role and the bonus button use later. The
 * virtual members decide which texts, levels, thumbnail and popup arguments are used; the derived
 * presenter overrides them to show the extra skill of the same model.
 */
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Character;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>All about a command skill.</summary>
public class CommandSkillDetailPresenter : SkillDescriptionPresenterBase<IObservable<ViewableCommandSkill?>>
{
    /// <summary>
    /// Holds the listener of the shown skill's description. A new one disposes the old, so a late
    /// text of the former skill can't overwrite the present one.
    /// </summary>
    private readonly SerialDisposable description = new();
    private CommandSkillThumbnailPresenter? thumbnail;
    /// <summary>
    /// Path of the prefab behind thumbnail; the two are set together, so an equal path means that a
    /// thumbnail exists.
    /// </summary>
    private string? thumbnailTemplate;
    private ViewableCommandSkill? shown;

    [Stored]
    public TextElement SkillTypeText { get; set; } = null!;

    [Stored]
    public TextElement? SkillLevelText { get; set; }

    [Stored]
    public PanelBase ThumbnailParent { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryImage { get; set; } = null!;

    [Stored]
    public Button? LevelBonusListButton { get; set; }

    /// <summary>Counts from the next skill on.</summary>
    [Stored]
    public bool IsLevelBonusButtonEnable { get; set; } = true;

    /// <summary>The role whose bonuses count for times and cost.</summary>
    public ReactiveProperty<RoleType> CurrentRoleType { get; } = new(RoleType.None);

    public override void Initialize(IObservable<ViewableCommandSkill?> skills, SceneSharedParameters sceneShared)
    {
        description.AddTo(LifetimeDisposables);
        BindDescription(sceneShared);
        // Nulls are dropped, so the last skill stays on screen.
        skills.OfType<ViewableCommandSkill>().Subscribe(skill => ShowSkill(skill, sceneShared)).AddTo(LifetimeDisposables);
        // Runs at once, possibly before any skill has come, so ShowForRole has to cope with
        // neither skill nor thumbnail.
        CurrentRoleType.Subscribe(_ => ShowForRole()).AddTo(LifetimeDisposables);
        LevelBonusListButton?
            .SubscribeClick(sceneShared.CanUserInput, () => shown is null ? Observable.ReturnUnit() : NavigationService.Current.ShowPopupAsync(CreateLevelBonusArgs(shown)))
            .AddTo(LifetimeDisposables);
    }

    /// <summary>The levels that are told of.</summary>
    protected virtual CommandSkillLevelType LevelType => CommandSkillLevelType.Base;

    /// <summary>What the skill is called and how far it has grown.</summary>
    protected virtual (string Type, string Name, float? Level, float? MaxLevel, IObservable<string?> Description) Describe(ViewableCommandSkill skill) =>
        (skill.CommandSkillType.ToTermText(), skill.Master.Name, skill.SkillLevel, skill.MaxSkillLevel, skill.Desc);

    protected virtual string GetThumbnailTemplate(ViewableCommandSkill skill) =>
        skill.CommandSkillType == CommandSkillType.Job ? "Prefabs/Deck/JobSkillThumbnail" : "Prefabs/Character/CommandSkillThumbnail";

    /// <summary>
    /// The popup needs the group, not the character, so the id is looked up; without a character it
    /// is 0.
    /// </summary>
    protected virtual SkillLevelBonusPopupSceneArgs CreateLevelBonusArgs(ViewableCommandSkill skill) => new(
        skill.CharacterId is { } id ? CharacterMasterCache.ByCharacterId[id].CharacterGroupId : 0, skill.CommandSkillId, skill.SkillLevel, skill.MaxSkillLevel);

    private void ShowSkill(ViewableCommandSkill skill, SceneSharedParameters sceneShared)
    {
        shown = skill;
        skill.ThumbnailSize = CommandSkillThumbnailSize.Normal;
        var (type, name, level, maxLevel, texts) = Describe(skill);
        (SkillTypeText.Text, SkillNameText.Text) = (type, name);
        // Stays empty, and is hidden below, unless the skill is owned and both levels are known.
        SkillLevelText?.Text = skill.IsOwned && level is not null && maxLevel is not null ? GetLevelText(level.Value, maxLevel.Value, HasBonusList(skill)) : "";
        SkillLevelText?.Show(SkillLevelText.Text.Length > 0);
        description.Disposable = texts.Subscribe(ShowDescription);
        SkillCategoryImage.Sprite = SkillCategoryAtlas.GetSprite(skill.Master.CommandSkillCategory);
        // Job skills need at least one bonus of this LevelType for the button; other kinds get it
        // whenever the flag is on.
        LevelBonusListButton?.Show(HasBonusList(skill));
        ShowThumbnail(skill, sceneShared);
        // Comes last because a newly made thumbnail hasn't been given the role yet.
        ShowForRole();
    }

    private void ShowThumbnail(ViewableCommandSkill skill, SceneSharedParameters sceneShared)
    {
        var template = GetThumbnailTemplate(skill);
        if (template == thumbnailTemplate)
        {
            thumbnail!.ReplaceModel(skill);
            return;
        }

        Destroy(thumbnail?.SceneObject);
        thumbnailTemplate = template;
        thumbnail = Resources.Load<SceneObject>(template)!.Copy(ThumbnailParent.Transform).GetComponent<CommandSkillThumbnailPresenter>()!;
        thumbnail.Initialize(skill, sceneShared);
    }

    private void ShowForRole()
    {
        // Gives an empty text while no skill is shown.
        ChargeTimeText?.Text = $"{shown?.GetRecastTimeWithRoleBonus(CurrentRoleType.Value)}";
        thumbnail?.CurrentRoleType.Value = CurrentRoleType.Value;
    }

    /// <summary>Levels of a job's skill don't always bring a bonus.</summary>
    private bool HasBonusList(ViewableCommandSkill skill) =>
        LevelBonusListButton is not null && IsLevelBonusButtonEnable && (skill.CommandSkillType != CommandSkillType.Job || skill.Master.LevelBonuses.Any(bonus => bonus.LevelType == LevelType));

    /// <summary>Where a button leads to the bonuses, the highest level is told there.</summary>
    private static string GetLevelText(float level, float maxLevel, bool hasBonusList)
    {
        var current = Term.Character.CurrentSkillLevel.GetTermFormat(level);
        return hasBonusList
            ? current
            : $"{current} <color={SolvaneColor.UIFontColor.SkillParamLabel.ConvertColorCode()}>[{Term.Character.LabelMax.GetTerm()}{maxLevel:0.0}]</color>";
    }
}

/// <summary>All about what a job's board adds to a command skill.</summary>
public sealed class JobCommandExtraSkillDetailPresenter : CommandSkillDetailPresenter
{
    /// <summary>
    /// Makes the bonus button look for extra bonuses in the same table entry.
    /// </summary>
    protected override CommandSkillLevelType LevelType => CommandSkillLevelType.ExtraEffect;

    /// <summary>
    /// Needs a skill with an ExtraSkillMaster. The level text still depends on IsOwned, which tells
    /// of the skill itself and not of its extra level.
    /// </summary>
    protected override (string Type, string Name, float? Level, float? MaxLevel, IObservable<string?> Description) Describe(ViewableCommandSkill skill) =>
        (Term.Job.JobCommandSkillDetail.GetTerm(), skill.ExtraSkillMaster!.Name, skill.ExtraSkillLevel, skill.MaxExtraSkillLevel, Observable.Return(skill.ExtraDesc));

    /// <summary>
    /// One template for all, so the thumbnail is made once and then reused.
    /// </summary>
    protected override string GetThumbnailTemplate(ViewableCommandSkill skill) => "Prefabs/Deck/JobExtraSkillThumbnail";

    /// <summary>
    /// The popup gets group 0 and takes its title from the extra name; the flag makes it list the
    /// extra effects.
    /// </summary>
    protected override SkillLevelBonusPopupSceneArgs CreateLevelBonusArgs(ViewableCommandSkill skill) => new(
        skill.CommandSkillId, skill.ExtraSkillMaster!.DetailId, skill.ExtraSkillLevel, skill.MaxExtraSkillLevel, isExtraSkill: true, skill.ExtraSkillMaster.Name);
}
