using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Title.Scenes;

/// <summary>The way to a title screen. The scene hides the loading display itself when it has entered.</summary>
public abstract class TitleSceneArgsBase : SolvaneSceneArgsBase
{
    protected TitleSceneArgsBase(string sceneName)
        : base(sceneName)
    {
        LoadingDisplay = LoadingDisplay.GetSceneChange();
        LoadingDisplay.HideNavigationLoadingTiming = HideNavigationLoadingTiming.Manual;
    }
}

/// <summary>The way to the title with its menu, on which a known player rests.</summary>
public sealed class TitleWithMenuSceneArgs() : TitleSceneArgsBase(Name)
{
    public const string Name = "TitleWithMenu";
}

/// <summary>The way to the title that asks a new player to accept the use policy.</summary>
public sealed class TitleWithUsePolicySceneArgs() : TitleSceneArgsBase(Name)
{
    public const string Name = "TitleWithUsePolicy";
}

/// <summary>The way to the title that loads the data. It answers whether assets have to be fetched.</summary>
public sealed class TitleWithLoadingSceneArgs() : TitleSceneArgsBase("TitleWithLoading");

/// <summary>The way back to the beginning of the game.</summary>
public sealed class InitialSceneArgs() : SolvaneSceneArgsBase("Initial");

/// <summary>The way to the screen that fetches assets.</summary>
public sealed class AssetBundleLoadingSceneArgs() : TitleSceneArgsBase("AssetBundleLoading");
