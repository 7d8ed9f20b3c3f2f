using System.Collections;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>Lets go of everything that the game holds and leads to the title.</summary>
public sealed class RebootScene : SolvaneSceneBase
{
    private const int SettlingFrames = 5;

    public override IEnumerable<SceneArgsBase> RequiredScenes => [];

    public override bool UseCommonCamera => false;

    protected override bool RequireFetch => false;

    protected override object? DefaultArg => new RebootSceneArgs();

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        Observable.FromRoutine(() => RebootYield((RebootSceneArgs)RawArg!)).Subscribe();
        return base.OnEnter(options);
    }

    protected override void InitializeCore()
    {
    }

    private static IEnumerator RebootYield(RebootSceneArgs args)
    {
        var navigation = NavigationService.Current;
        SpectacleTheater.Current.CleanCharacters(isOnlyCache: false);
        yield return Wait.Frames(SettlingFrames);
        yield return navigation.UnloadAllAsync().ToWait();
        InitialDataLoader.Current.ClearCache();
        ManifestVersionStore.Revert();
        yield return navigation.ForceNavigateAsync(new TitleWithMenuSceneArgs()).ToWait();
        yield return args.LoadingDisplay!.Hide().ToWait();
        yield return navigation.UnloadAsync([args.SceneName]).ToWait();
        SolvaneAudioManager.CleanupAssets();
        MemoryCleaning.Clean(MemoryCleaningMethod.AllParanoid);
    }
}
