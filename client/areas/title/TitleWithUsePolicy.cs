using Solvane.Quorin.Areas.Menu.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Quorin.Data;
using Solvane.Quorin.Logics.Initial;

namespace Solvane.Quorin.Areas.Title.Scripts;

/// <summary>What a new player can do on the title.</summary>
public sealed class TitleWithUsePolicy
{
    /// <summary>By then the screen has come to rest.</summary>
    private const float ArrivalSeconds = 0.3f;

    private readonly UsePolicy usePolicy = new();

    public IObservable<Unit> ResetAsync(TitleWithUsePolicySceneArgs? args)
    {
        ArgumentNullException.ThrowIfNull(args);
        return usePolicy.LoadUsePolicyAsync();
    }

    /// <summary>While the player reads, the game fetches what the way into it would have to wait for.</summary>
    public IObservable<Unit> UseReadingTimeAsync() => Observable.Timer(ArrivalSeconds).Do(static _ => InitialDataLoader.Current.DownloadAhead()).ToUnit();

    public IObservable<Unit> ApproveUsePolicyAsync()
    {
        usePolicy.Approve();
        return new Launcher().LaunchAsync(TitleWithUsePolicySceneArgs.Name);
    }

    public IObservable<Unit> ShowUsePolicyAsync() =>
        NavigationService.Current.ShowPopupAsync(new UsePolicyPopupSceneArgs());

    /// <summary>For players who already have an account elsewhere.</summary>
    public IObservable<Unit> ContinueAsync() => NavigationService.Current.ShowPopupAsync(new AccountRestorationSceneArgs());
}
