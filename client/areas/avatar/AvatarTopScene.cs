using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Avatar.Scenes;

public sealed class AvatarTopSceneArgs() : SceneArgsBase(SceneNames.AvatarTop);

/// <summary>The player's avatar, and the ways to all that makes up its look and its voice.</summary>
public sealed class AvatarTopScene : CampSceneBase
{
    [Stored]
    public Button UserNameEditButton { get; set; } = null!;

    [Stored]
    public Button AvatarEditButton { get; set; } = null!;

    [Stored]
    public Button AutoChatEditButton { get; set; } = null!;

    [Stored]
    public Button MotionEditButton { get; set; } = null!;

    [Stored]
    public Button VoiceEditButton { get; set; } = null!;

    [Stored]
    public Button StampButton { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter RoleIconImage { get; set; } = null!;

    [Stored]
    public TextElement RoleText { get; set; } = null!;

    [Stored]
    public TextElement JobText { get; set; } = null!;

    [Stored]
    public Image AvatarBgPanel { get; set; } = null!;

    [Stored]
    public AvatarView Avatar { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.None;

    public void SetJobInfo()
    {
        var job = ApplicationContext.Current.User.DeckManager.CurrentDeck.Value.Job;
        (JobText.Text, RoleText.Text, RoleIconImage.RoleType) = (job.JobName, job.RoleType.ToTermText(), job.RoleType);
        (Avatar.JobId, AvatarBgPanel.Color) = (job.JobId, SolvaneColor.RoleBackgroundColor.GetColor(job.RoleType));
    }

    protected override string GetSceneTitleCore() => Term.SceneTitle.AvatarTop.GetTerm();

    protected override void InitializeCore()
    {
        BindClick(UserNameEditButton, UserSettings.EditNameAsync);
        Lead<AvatarEditSceneArgs>(AvatarEditButton);
        Lead<EmotionSettingSceneArgs>(MotionEditButton);
        Lead<VoiceSettingSceneArgs>(VoiceEditButton);
        Lead<AutoSerifEditSceneArgs>(AutoChatEditButton);
        Lead<StampSettingSceneArgs>(StampButton);
    }

    protected override void Fill(Arrival arrival) => SetJobInfo();

    private void Lead<TArgs>(Button button)
        where TArgs : SceneArgsBase, new() => BindClick(button, static () => NavigationService.Current.NavigateAsync(new TArgs()));
}
