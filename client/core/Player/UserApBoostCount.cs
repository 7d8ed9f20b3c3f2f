/*
 * Keeps the latest count record from the server and replaces it once its date lies before the
 * clock's. A timer checks this on each tick and calls Refresh. The reply goes through
 * UpdateByResponse, which also notifies subscribers of UpdateBoostCountEvent.
 */
using Solvane.Share.Responses.User;
using Talmet.Core;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>How often the player has put extra stamina into quests today. A new day asks the server for a new count.</summary>
public sealed class UserApBoostCount : DisposableLogicBase
{
    private static readonly Logger logger = new(nameof(UserApBoostCount));

    private UserApBoostCountResponse? record;
    private bool isRefreshing;

    public UserApBoostCount(UserApBoostCountResponse? response)
    {
        record = response;
        UpdateBoostCountEvent.AddTo(LifetimeDisposables);
        // A comparison with null is false, so without a record no tick asks the server.
        Observable.Interval(1, ignoreTimeScale: true)
            .Where(_ => !isRefreshing && record?.LastUpdate.Date < SystemClock.Now.Date && ApplicationContext.Current.AuthInfo is not null)
            .Subscribe(_ => Refresh())
            .AddTo(LifetimeDisposables);
    }

    public Subject<int> UpdateBoostCountEvent { get; } = new();

    public int ApBoostCount => record?.BoostCount ?? 0;

    public int MaxBoostCount => record?.MaxBoostCount ?? 0;

    public int CanUseBoostCountForLimit => record?.CanUseBoostCountForLimit ?? 0;

    public void UpdateByResponse(UserApBoostCountResponse? response)
    {
        // The record is stored first, so that whoever hears the event reads the new counts.
        record = response;
        UpdateBoostCountEvent.OnNext(ApBoostCount);
    }

    private void Refresh()
    {
        // Ticks go on while the request runs, and this flag keeps them from sending another.
        isRefreshing = true;
        new SolvaneClient().User.GetUserDataAsync()
            .Ensure(() => isRefreshing = false)
            .Subscribe(user => UpdateByResponse(user.UserApBoostCountResponse), error => logger.Exception(error))
            .AddTo(LifetimeDisposables);
    }
}
