using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>A skill of a member whom the computer plays. A tap tells what it does.</summary>
public sealed class CpuPlayerProfileCommandThumbnailPresenter : SolvanePresenterBase<CpuPlayerProfileCommandSkill>
{
    [Stored]
    public DynamicImage SkillImage { get; set; } = null!;

    [Stored]
    public SkillThumnailSkillCategoryIconSpriteSelector SkillCategoryAtlas { get; set; } = null!;

    [Stored]
    public ImageElement SkillCategoryIcon { get; set; } = null!;

    [Stored]
    public TextElement WaitText { get; set; } = null!;

    [Stored]
    public TextElement CostText { get; set; } = null!;

    [Stored]
    public ElementIconSetter ElementIcon { get; set; } = null!;

    [Stored]
    public TextElement? SkillNameText { get; set; }

    [Stored]
    public UIElement SkillPanel { get; set; } = null!;

    /// <summary>Stands in a slot without a skill.</summary>
    [Stored]
    public UIElement EmptyPanel { get; set; } = null!;

    public ReactiveProperty<bool> EnableClick { get; } = new(true);

    public ReactiveProperty<CpuPlayerProfileCommandSkill> Model { get; } = new();

    public override void Initialize(CpuPlayerProfileCommandSkill skill, SceneSharedParameters sceneShared)
    {
        Model.Value = skill;
        Model.Subscribe(ShowSkill).AddTo(LifetimeDisposables);

        var trigger = SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
        EnableClick.Subscribe(isEnabled => trigger.enabled = isEnabled).AddTo(LifetimeDisposables);
        trigger.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => Model.Value.Master is null
            ? Observable.ReturnUnit()
            : NavigationService.Current.ShowPopupAsync(new CpuPlayerSkillDetailPopUpSceneArgs(Model.Value))).AddTo(LifetimeDisposables);
    }

    private void ShowSkill(CpuPlayerProfileCommandSkill skill)
    {
        SkillPanel.Show(skill.Master is not null);
        EmptyPanel.Show(skill.Master is null);
        if (skill.Master is { } master)
        {
            SkillImage.Bind(skill.Icon);
            (CostText.Text, WaitText.Text) = ($"{master.CostFrom}", $"{master.WaitTimeFrom}");
            SkillCategoryIcon.Sprite = SkillCategoryAtlas.GetSprite(master.CommandSkillCategory);
            ElementIcon.Element = master.Element;
            SkillNameText?.Text = master.NameFormatted;
        }
    }
}
