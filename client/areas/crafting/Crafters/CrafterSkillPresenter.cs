using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>A crafter's skill in a list, with a lock while it is still to be learnt. A tap shows it large.</summary>
public sealed class CrafterSkillPresenter : SolvanePresenterBase<CrafterSkill>
{
    private const int DispNameLength = 6;

    [Stored]
    public DynamicImage Icon { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TextElement Level { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public UIElement Lock { get; set; } = null!;

    [Stored]
    public UIElement RequireLevelPanel { get; set; } = null!;

    [Stored]
    public TextElement RequireLevel { get; set; } = null!;

    public override void Initialize(CrafterSkill presenterArgument, SceneSharedParameters sceneShared)
    {
        var skill = presenterArgument;
        (Name.Text, Level.Text, Desc.Text) = (skill.Name.ToTruncatedText(DispNameLength), skill.LevelText, skill.Desc);
        RequireLevel.Text = Term.Accessory.CrafterSkillGetLevel.GetTermFormat($"{skill.RequireLevel}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Yellow));
        RequireLevelPanel.Show(!skill.IsAvailable);
        Icon.Bind(skill.Icon);
        Icon.Image.Color = skill.IsAvailable ? Color.White : SolvaneColor.UIFontColor.Gray;
        Lock.Show(!skill.IsAvailable);
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
            .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => NavigationService.Current.ShowPopupAsync(new CrafterSkillDetailPopUpSceneArgs(skill))).AddTo(LifetimeDisposables);
    }
}
