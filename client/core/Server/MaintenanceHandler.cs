using System.Collections;
using System.Globalization;
using System.Text.Json;
using Grpc.Core;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Areas.Title.Scenes;
using Solvane.Share.Responses.Auth;

namespace Solvane.Quorin.Core;

/// <summary>Takes the player out of the game while the servers are in maintenance, which a notice on the web tells.</summary>
public static class MaintenanceHandler
{
    private static readonly Logger logger = new("MaintenanceHandler");

    /// <summary>
    /// Yields when there is no maintenance. Otherwise the player is shown how long it lasts, and the stream ends without a value
    /// when the game has started over. Fails when there is no readable notice.
    /// </summary>
    /// <param name="exception">The failed call that tells of a maintenance, if one did. Another failed call is thrown back.</param>
    public static IObservable<Unit> Handle(Exception? exception = null)
    {
        if (exception is RpcException failure)
        {
            logger.Log("RpcException");
            if (failure.StatusCode != (StatusCode)SolvaneStatusCode.Maintenance)
            {
                logger.Log("not Maintenance Exeption");
                throw failure;
            }
        }

        return GetMaintenanceInfoAsync().SelectMany(status => status.MaintenanceType == MaintenanceType.None
            ? Observable.ReturnUnit()
            : Observable.FromRoutine(() => OnMaintenanceYield(NavigationService.Current?.CurrentScene.Value?.SceneName, status)).IgnoreElements());
    }

    public static IObservable<MaintenanceStatusResponse> GetMaintenanceInfoAsync() => Observable.Defer(static () =>
    {
        var address = $"{AppConfig.MaintenanceInfoURL}?t={TimeProvider.System.GetUtcNow().ToUnixTimeSeconds()}";
        logger.Debug($"GetMaintenanceUrl:{address}");
        return Web.GetText(address).Select(Read);
    });

    internal static MaintenanceStatusResponse Read(string notice)
    {
        var info = JsonSerializer.Deserialize<MaintenanceInfo>(notice) ?? throw new JsonException("The maintenance notice is empty.");
        return info.IsInMaintenance
            ? new() { MaintenanceType = MaintenanceType.Appointed, StartTime = ReadTime(info.BeginTime), EnestimatedEndTime = ReadTime(info.EndTime) }
            : new() { MaintenanceType = MaintenanceType.None };
    }

    private static DateTime ReadTime(string? text) => DateTime.ParseExact(
        text?.Replace('T', ' ') ?? throw new JsonException("The maintenance notice lacks a time."), "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    private static IEnumerator OnMaintenanceYield(string? calledScene, MaintenanceStatusResponse maintenanceStatus)
    {
        var navigation = NavigationService.Current;
        logger.LogFormat("MaintenanceStatus:{0}", maintenanceStatus.EnestimatedEndTime);
        if (calledScene != TitleWithMenuSceneArgs.Name)
        {
            yield return navigation.ForceNavigateAsync(new TitleWithMenuSceneArgs()).ToWait();
        }

        Service2Channel.StopChannnel();
        yield return navigation.PopupAsync<bool>(new MaintenancePopupSceneArgs(maintenanceStatus)).ToWait();
        Service2Channel.RestartChannel();
        yield return navigation.ForceNavigateAsync(new RebootSceneArgs()).ToWait();
    }

    private sealed class MaintenanceInfo
    {
        public bool IsInMaintenance { get; init; }

        public string? BeginTime { get; init; }

        public string? EndTime { get; init; }
    }
}
