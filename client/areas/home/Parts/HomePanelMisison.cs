using Solvane.Quorin.Areas.PanelMission.Scenes;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Home;

/// <summary>The way from the home screen to the mission panels.</summary>
public class HomePanelMisison
{
    private static readonly QuorinDynamicAsset<Sprite> banner =
        QuorinDynamicAsset.InBundle<Sprite>("textures_panelmission_common", "Assets/ExternalResources/Textures/PanelMission/common/button_home.tga");

    /// <summary>Whether there are missions.</summary>
    public ReactiveProperty<bool> IsShow { get; } = new(false);

    /// <summary>How many of them the player has done.</summary>
    public ReactiveProperty<int> BadgeNum { get; } = new(0);

    public ReactiveProperty<bool> IsTrainingBattleComplete { get; } = new(false);

    public Sprite? BannerImageSprite { get; private set; }

    public IObservable<Unit> ResetAsync(NavigationOptions options) => new SolvaneClient(false).PanelMission.GetHomePanelMissionAsync()
        .Do(reply =>
        {
            IsShow.SetValueAndForceNotify(reply.HasCurrentPanelMission);
            BadgeNum.Value = reply.AchievedCount;
            IsTrainingBattleComplete.Value = reply.IsTrainingBattleComplete;
        })
        .SelectMany(static _ => banner.LoadAsync())
        .Do(sprite => BannerImageSprite = sprite)
        .ToUnit();

    public IObservable<Unit> NavigateAsync() => IsShow.Value ? NavigationService.Current.NavigateAsync(new PanelMissionSceneArgs()) : Observable.ReturnUnit();
}
