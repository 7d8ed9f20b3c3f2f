using Solvane.Quorin.Areas.Tutorial.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

public sealed class InitialRoleSelectionSceneArgs(Dictionary<RoleType, GachaResultResponse> gachaResultByRole) : SolvaneSceneArgsBase(SceneNames.InitialRoleSelection)
{
    public Dictionary<RoleType, GachaResultResponse> GachaResultByRole => gachaResultByRole;
}

/// <summary>A new player chooses the role to begin with.</summary>
public sealed class InitialRoleSelectionScene : SolvaneSceneBase
{
    /// <summary>In the order of the roles.</summary>
    [Stored]
    public Button[] Buttons { get; set; } = [];

    /// <summary>On the buttons.</summary>
    [Stored]
    public ImageElement[] Pictures { get; set; } = [];

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        SolvaneAudioPlayer.Music.Play("bgm060");
        return base.Enter(options);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Observable.WhenAll(Pictures.Zip(JobConstants.AllRoleTypes, static (place, role) =>
        AssetDefinitions.Get<Sprite>($"textures_tutorial_roleselection/{role}".ToLowerInvariant()).LoadAsync().Do(picture => place.Sprite = picture))).ToUnit();

    protected override void InitializeCore()
    {
        foreach (var (button, role) in Buttons.Zip(JobConstants.AllRoleTypes))
        {
            BindClick(button, () => InitialRoleSelection.ExecuteAsync(role, ((InitialRoleSelectionSceneArgs)RawArg!).GachaResultByRole[role]));
        }
    }
}
