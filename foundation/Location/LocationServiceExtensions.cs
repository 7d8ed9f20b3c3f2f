namespace Talmet.Extensions;

public class LocationServiceDisabledException() : Exception("位置情報サービスが設定で無効となっています");

public class LocationServiceStatusException(LocationServiceStatus status) : Exception("位置情報の取得に失敗しました。")
{
    public LocationServiceStatus Status { get; set; } = status;
}

/// <summary>The place of the device as a stream. The service runs while somebody listens.</summary>
public static class LocationServiceExtensions
{
    /// <summary>The present place and each change, until the service stops.</summary>
    public static IObservable<LocationInfo> StarAsObservable(this LocationService service)
    {
        if (!service.IsEnabledByUser)
        {
            return Observable.Throw<LocationInfo>(new LocationServiceDisabledException());
        }

        return Observable.Create<LocationInfo>(observer =>
        {
            var statuses = Observable.EveryChange(() => service.Status).Publish();
            var subscription = statuses
                .Select(static status => status == LocationServiceStatus.Failed ? throw new LocationServiceStatusException(status) : status)
                .SkipWhile(static status => status != LocationServiceStatus.Running)
                .TakeWhile(static status => status == LocationServiceStatus.Running)
                .Select(_ => Observable.EveryChange(() => service.LastData)
                    .TakeUntil(statuses.Where(static status => status != LocationServiceStatus.Running)))
                .Switch()
                .Subscribe(observer);
            var connection = statuses.Connect();
            service.Start();
            return new CompositeDisposable(connection, subscription, Disposable.Create(service.Stop));
        }).Publish().RefCount();
    }

    /// <summary>The place of the device, once.</summary>
    public static IObservable<LocationInfo> GetLocationInfoAsync(this LocationService service) => service.StarAsObservable().FirstAsync();
}
