using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Data.Job;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class InitialRoleSelectionSceneArgs(Dictionary<RoleType, GachaResultResponse> gachaResultByRole) : SolvaneSceneArgsBase(SceneNames.InitialRoleSelection)
{
    public Dictionary<RoleType, GachaResultResponse> GachaResultByRole => gachaResultByRole;
}

/// <summary>A new player chooses the role to begin with, and sees how they will look.</summary>
public sealed class InitialRoleSelectionScene : SolvaneSceneBase
{
    /// <summary>In the order of the roles.</summary>
    [Stored]
    public Button[] Buttons { get; set; } = [];

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SolvaneAudioPlayer.Music.Play("bgm060");
        return base.Enter(options);
    }

    protected override void InitializeCore()
    {
        foreach (var (button, role) in Buttons.Zip(JobConstants.AllRoleTypes))
        {
            var look = PlayerCreateAvatarEditManager.Sample(role is RoleType.Fighter or RoleType.Healer ? CharacterSex.Male : CharacterSex.Female);
            button.GetComponentInChildren<AvatarView>(true)!.ShowAs(JobMasterCache.All.First(job => job.RoleType == role && job.IsDefault).JobId, look, null);
            BindClick(button, () =>
            {
                new PlayerDraft("", look).Save();
                return InitialRoleSelection.ExecuteAsync(role, ((InitialRoleSelectionSceneArgs)RawArg!).GachaResultByRole[role]);
            });
        }
    }
}
