using Solvane.Quorin.Areas.Gacha.Scenes;
using Solvane.Quorin.Areas.Gacha.Scripts.GachaButton;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>The choice of the first role, and the summoning that comes with it.</summary>
public static class InitialRoleSelection
{
    public const string SelectedRoleTypePrefsKey = "Solvane.Quorin.Areas.Tutorial.Scripts.InitialRoleSelection.SelectedRoleType";

    /// <summary>The one chosen on this device, else the one that the server knows.</summary>
    public static RoleType SelectedRoleType
    {
        get => Preferences.GetInt(SelectedRoleTypePrefsKey) is not 0 and var role ? (RoleType)role : ApplicationContext.Current.Tutorial!.RoleType;
        set
        {
            Preferences.SetInt(SelectedRoleTypePrefsKey, (int)value);
            Preferences.Flush();
        }
    }

    public static IObservable<Unit> ExecuteAsync(RoleType roleType, GachaResultResponse gachaResultResponse)
    {
        SelectedRoleType = roleType;
        return new SolvaneClient().Tutorial.UpdateMainTutorialStatusAndUserSettingsAsync("", roleType, CharacterSex.Unknown, 0, 0, 0, 0, 0)
            .Do(ApplicationContext.Current.Tutorial!.UpdateByResponse)
            .SelectMany(_ => NavigateNextAsync(gachaResultResponse));
    }

    /// <summary>Shows the summoning again to a player who has left before its end.</summary>
    public static IObservable<Unit> ResumeAsync() => InitialDataLoader.Current.FetchAsync()
        .SelectMany(static _ => Observable.FromRoutine(SolvaneAudioManager.RegisterAssetsYield))
        .SelectMany(static _ => new SolvaneClient().Tutorial.GetInitialAssetsDownloadDataAsync())
        .SelectMany(static reply => NavigateNextAsync(reply.GachaResultByRole[SelectedRoleType]));

    public static IObservable<Unit> NavigateNextAsync(GachaResultResponse gachaResultResponse) =>
        NavigationService.Current.NavigateAsync(new GachaEffectSceneArgs(gachaResultResponse, new(null, GachaSceneType.GachaTop, GachaPlace.None)), SceneStackOperation.Clear);
}
