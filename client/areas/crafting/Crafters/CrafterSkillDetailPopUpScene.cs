using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class CrafterSkillDetailPopUpSceneArgs(CrafterSkill skill) : PopupSceneArgsBase(SceneNames.CrafterSkillDetailPopUp)
{
    public CrafterSkill Skill => skill;
}

/// <summary>Explains a crafter's skill.</summary>
public sealed class CrafterSkillDetailPopUpScene : ArgumentPopupSceneBase<CrafterSkillDetailPopUpSceneArgs>
{
    [Stored]
    public DynamicImage SkillIcon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(CloseButton);

    protected override void Fill(CrafterSkillDetailPopUpSceneArgs args)
    {
        SkillIcon.Bind(args.Skill.Icon);
        (NameText.Text, LevelText.Text, DescText.Text) = (args.Skill.Name, $"[{args.Skill.LevelText}]", args.Skill.Desc);
    }
}
