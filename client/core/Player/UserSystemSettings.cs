/*
 * Holds the player's settings and finds out whether new values differ from them. Both a response
 * and a change by the player go through DetectChangesAndApply, which compares all settings before
 * and after. UpdateSettings uses its answer to decide whether an upload is needed, and the upload
 * runs only on subscription. UpdatePowerSavingMode goes its own way: it sends the one mode and
 * takes it over only after the server has replied.
 */
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>Those settings of the player that the server keeps.</summary>
public sealed class UserSystemSettings
{
    public UserSystemSettings(UserSystemSettingsResponse response) => UpdateByResponse(response);

    public bool NotifyBeforeGuildBattle { get; private set; }

    public bool NotifyWhenBazaarItemIsSold { get; private set; }

    public bool NotifyNews { get; private set; }

    public bool AcceptTalkOnlyFriend { get; private set; }

    public bool TalkNotificationEnabled { get; private set; }

    /// <summary>Whose messages show at the foot of the screen.</summary>
    public ChatNotificationTargetType AcceptFooterInfo { get; private set; }

    public bool AcceptPresentOnlyFriend { get; private set; }

    public PowerSavingMode PowerSavingMode { get; private set; }

    /// <summary>
    /// A snapshot by value, on which the detection of changes rests. A new setting must be added
    /// here too, or a change to it alone counts as no change and isn't uploaded.
    /// </summary>
    private (bool, bool, bool, bool, bool, ChatNotificationTargetType, bool, PowerSavingMode) Values =>
        (NotifyBeforeGuildBattle, NotifyWhenBazaarItemIsSold, NotifyNews, AcceptTalkOnlyFriend, TalkNotificationEnabled, AcceptFooterInfo, AcceptPresentOnlyFriend, PowerSavingMode);

    /// <summary>
    /// The arguments go by position and begin with five bools, so the compiler won't notice two
    /// that are swapped. The answer about changes is dropped, since these values come from the
    /// server.
    /// </summary>
    public void UpdateByResponse(UserSystemSettingsResponse response) => DetectChangesAndApply(
        response.NotifyBeforeGuildBattle,
        response.NotifyWhenBazaarItemIsSold,
        response.NotifyNews,
        response.AcceptTalkOnlyFriend,
        response.TalkNotificationEnabled,
        response.AcceptFooterInfo,
        response.AcceptPresentOnlyFriend,
        response.PowerSavingMode);

    /// <summary>Takes the values and answers whether any of them is new.</summary>
    public bool DetectChangesAndApply(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType acceptFooterInfo,
        bool acceptPresentOnlyFriend,
        PowerSavingMode powerSavingMode)
    {
        // Must be taken before the assignments, or the comparison at the end would set the new
        // values against themselves.
        var before = Values;
        NotifyBeforeGuildBattle = notifyBeforeGuildBattle;
        NotifyWhenBazaarItemIsSold = notifyWhenBazaarItemIsSold;
        NotifyNews = notifyNews;
        AcceptTalkOnlyFriend = acceptTalkOnlyFriend;
        TalkNotificationEnabled = talkNotificationEnabled;
        AcceptFooterInfo = acceptFooterInfo;
        AcceptPresentOnlyFriend = acceptPresentOnlyFriend;
        PowerSavingMode = powerSavingMode;
        return Values != before;
    }

    /// <summary>Takes the values at once. Whoever subscribes has the server told, if any of them is new.</summary>
    public IObservable<Unit> UpdateSettings(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType acceptFooterInfo,
        bool acceptPresentOnlyFriend,
        PowerSavingMode powerSavingMode)
    {
        // Has to be asked before the values are applied, because afterwards NotifyNews already
        // equals the argument.
        var isNewsChanged = notifyNews != NotifyNews;
        var isChanged = DetectChangesAndApply(
            notifyBeforeGuildBattle,
            notifyWhenBazaarItemIsSold,
            notifyNews,
            acceptTalkOnlyFriend,
            talkNotificationEnabled,
            acceptFooterInfo,
            acceptPresentOnlyFriend,
            powerSavingMode);
        if (!isChanged)
        {
            // Unchanged settings still yield one value, so the caller can go on in the same way
            // without a request.
            return Observable.ReturnUnit();
        }

        // Upload reads the properties on subscription, so it sends what is set by then, and each
        // further subscription sends again.
        var upload = Observable.Defer(Upload);
        // Analytics hears of the news setting only when that one has changed, and only once the
        // upload has succeeded.
        return isNewsChanged ? upload.Do(_ => AnalyticsEvents.SetPushOtherEnabled(NotifyNews)) : upload;
    }

    /// <summary>Tells the server whether the player wants to save power, unless it knows.</summary>
    public IObservable<Unit> UpdatePowerSavingMode(bool isPowerSaving)
    {
        var mode = isPowerSaving ? PowerSavingMode.Saving : PowerSavingMode.None;
        // The comparison is made at the call, the request at the subscription. If the request
        // fails, the property keeps its old mode, so that a later call with the same wish is sent
        // again.
        return mode == PowerSavingMode
            ? Observable.ReturnUnit()
            : Observable.Defer(() => new SolvaneClient().User.UpdatePowerSavingModeAsync(mode)).Do(_ => PowerSavingMode = mode);
    }

    private IObservable<Unit> Upload() => new SolvaneClient().User.UpdateSystemSettingsAsync(
        NotifyBeforeGuildBattle,
        NotifyWhenBazaarItemIsSold,
        NotifyNews,
        AcceptTalkOnlyFriend,
        TalkNotificationEnabled,
        AcceptFooterInfo,
        AcceptPresentOnlyFriend,
        PowerSavingMode);
}
