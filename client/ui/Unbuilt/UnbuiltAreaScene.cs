using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data.Scene;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to a part of the game that isn't there yet.</summary>
public sealed class UnbuiltAreaSceneArgs : SolvaneSceneArgsBase
{
    public UnbuiltAreaSceneArgs(string areaName)
        : base("UnbuiltArea")
    {
        AreaName = areaName;
        IsInHub = CampCommonScene.Instance is { IsActive: true };
        LoadingDisplay = IsInHub ? null : LoadingDisplay.GetSceneChange();
    }

    /// <summary>Its name, as the player knows it.</summary>
    public string AreaName { get; }

    /// <summary>The footer's button that leads there.</summary>
    public CampTopLevelScene TopLevelScene { get; init; } = CampTopLevelScene.Keep;

    /// <summary>Whether the player comes from a hub screen or a popup over one, whose header and footer then stay.</summary>
    public bool IsInHub { get; }

    /// <summary>A scene of the game that has no file yet leads here.</summary>
    public static SceneArgsBase OrExisting(SceneArgsBase scene) =>
        Resources.Folder.FindScene(scene.SceneName) is null && scene.GetType().Assembly == typeof(UnbuiltAreaSceneArgs).Assembly
            ? new UnbuiltAreaSceneArgs(SceneMasterCache.BySceneName.GetValueOrDefault(scene.SceneName)?.SceneTitle ?? "這個地方")
            : scene;
}

/// <summary>Says that a part of the game isn't there yet.</summary>
public sealed class UnbuiltAreaScene : CampSceneBase
{
    private readonly ReactiveProperty<string> areaName = new("");

    [Stored]
    public UIElement OwnTitleBar { get; set; } = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Message { get; set; } = null!;

    [Stored]
    public Button BackButton { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => Args?.TopLevelScene ?? CampTopLevelScene.Keep;

    public override bool HasHeader => IsInHub;

    public override bool HasFooter => IsInHub;

    public override bool HasTitlebar => IsInHub;

    public override bool HasUniqueBackButton => true;

    public override IEnumerable<SceneArgsBase> RequiredScenes =>
        IsInHub ? base.RequiredScenes : base.RequiredScenes.Where(static scene => scene is not CampCommonSceneArgs);

    protected override bool RequireFetch => false;

    private UnbuiltAreaSceneArgs? Args => RawArg as UnbuiltAreaSceneArgs;

    private bool IsInHub => Args is { IsInHub: true };

    public override IObservable<Unit> OnBeforeShow(bool stayVisible, NavigationOptions options)
    {
        areaName.Value = Args?.AreaName ?? "";
        return base.OnBeforeShow(stayVisible, options);
    }

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (stayVisible && IsInHub)
        {
            // From one missing part to another.
            Titlebar.Instance.Title.Value = areaName.Value;
            Footer.Instance.SetHighlight(TopLevelScene);
        }

        OwnTitleBar.ShowInPlace(!IsInHub);
        return base.Enter(stayVisible, options);
    }

    public override void PlayBgm()
    {
        // At the title the music goes on, and nothing is known yet of the screens' own.
        if (IsInHub)
        {
            base.PlayBgm();
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => NavigationService.Current.NavigateBackAsync()
        .SelectMany(hasReturned => hasReturned || IsInHub
            ? Observable.ReturnUnit()
            : NavigationService.Current.ForceNavigateAsync(new TitleWithMenuSceneArgs()));

    protected override string GetSceneTitleCore() => areaName.Value;

    protected override void InitializeCore()
    {
        areaName.SubscribeToText(Title).AddTo(LifetimeDisposables);
        areaName.Select(static area => $"「{area}」還在準備中，\n燈籠師傅正在趕工。").SubscribeToText(Message).AddTo(LifetimeDisposables);
        BackButton.SubscribeClick(CanUserInput, () => GlobalBack(GlobalBackType.TitleBar)).AddTo(LifetimeDisposables);
    }
}
