using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The face on a tile, with the numbers that the list's order or display asks for.</summary>
public sealed class CharacterThumbnailParameterPresenter : SolvanePresenterBase<CharacterThumbnail>
{
    private readonly SerialDisposable display = new();

    [Stored]
    public CharacterFacePresenter Face { get; set; } = null!;

    [Stored]
    public UIElement LevelPanel { get; set; } = null!;

    [Stored]
    public TextElement LevelLabelText { get; set; } = null!;

    [Stored]
    public TextElement LevelValueText { get; set; } = null!;

    [Stored]
    public CommandSkillProperRoleIconPresenter SkillRoleIconPresenter { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryIcon { get; set; } = null!;

    [Stored]
    public TextElement WaitText { get; set; } = null!;

    [Stored]
    public TextElement CostText { get; set; } = null!;

    [Stored]
    public UIElement SkillNamePanel { get; set; } = null!;

    [Stored]
    public ElementIconSetter ElementIconSelector { get; set; } = null!;

    [Stored]
    public TextElement SkillNameText { get; set; } = null!;

    [Stored]
    public UIElement IsSpecialSkillIcon { get; set; } = null!;

    [Stored]
    public UIElement EmphasisLevelPanel { get; set; } = null!;

    [Stored]
    public TextElement EmphasisLevelText { get; set; } = null!;

    [Stored]
    public CharacterRaritySpriteSelector RaritySpriteSelector { get; set; } = null!;

    [Stored]
    public ImageElement RareIcon { get; set; } = null!;

    [Stored]
    public TextElement StatusText { get; set; } = null!;

    public override void Initialize(CharacterThumbnail thumbnail, SceneSharedParameters sceneShared)
    {
        display.AddTo(LifetimeDisposables);
        SkillRoleIconPresenter.Initialize((thumbnail.Rank, thumbnail.RoleTypes), sceneShared);
    }

    public void SetParameter(CharacterThumbnail thumbnail)
    {
        var skill = thumbnail.CommandSkill;
        Face.SetCharacter(thumbnail.CharacterId);
        SkillRoleIconPresenter.Model.Value = (thumbnail.Rank, thumbnail.RoleTypes);
        SkillCategoryIcon.Sprite = SkillCategoryAtlas.GetSprite(skill.Master.CommandSkillCategory);
        ElementIconSelector.Element = skill.Master.Element;
        SkillNameText.Text = skill.Master.NameFormatted;
        (WaitText.Text, CostText.Text) = ($"{thumbnail.WaitTimeWithRoleBonus}", $"{thumbnail.CostWithRoleBonus}");
        IsSpecialSkillIcon.Show(skill.CommandSkillType == CommandSkillType.Spectacle);
        EmphasisLevelText.Text = $"{thumbnail.Level}";
        RareIcon.Sprite = RaritySpriteSelector.GetSprite(thumbnail.CharacterId);
        display.Disposable = thumbnail.DisplaySwitchType.Subscribe(type =>
        {
            var showsSkill = type == CharacterDisplaySwitchType.Skill;
            SkillRoleIconPresenter.Show(showsSkill);
            LevelLabelText.Text = showsSkill ? Term.Character.SkillLevelSimple.GetTerm() : Term.Shared.StatusLevel.GetTerm();
            LevelValueText.Text = $"{(showsSkill ? (int)thumbnail.SkillLevel : thumbnail.Level)}";
            ShowValueOf(thumbnail, showsSkill ? null : thumbnail.SortSetting);
        });
    }

    public void UpdateSortOrderParameter(CharacterThumbnail thumbnail) => ShowValueOf(thumbnail, thumbnail.SortSetting);

    private void ShowValueOf(CharacterThumbnail thumbnail, CharacterSortSetting? setting)
    {
        var order = setting?.CharacterSortType ?? CharacterSortType.None;
        var isByStatus = order is >= CharacterSortType.TotalPower and <= CharacterSortType.Heal;
        var isPlain = !isByStatus && order is not (CharacterSortType.Level or CharacterSortType.Rarerity);
        LevelPanel.Show(isPlain);
        SkillNamePanel.Show(isPlain);
        EmphasisLevelPanel.Show(order == CharacterSortType.Level);
        RareIcon.Show(order == CharacterSortType.Rarerity);
        StatusText.Show(isByStatus);
        StatusText.Text = $"{order.ToStatusValue(thumbnail.Character.CurrentPower)}";
        StatusText.Source!.Color = order.ToFontColor();
    }
}
