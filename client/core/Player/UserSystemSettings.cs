using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>Those settings of the player that the server keeps.</summary>
public sealed class UserSystemSettings(UserSystemSettingsResponse response)
{
    public bool NotifyBeforeGuildBattle { get; private set; } = response.NotifyBeforeGuildBattle;

    public bool NotifyWhenBazaarItemIsSold { get; private set; } = response.NotifyWhenBazaarItemIsSold;

    public bool NotifyNews { get; private set; } = response.NotifyNews;

    public bool AcceptTalkOnlyFriend { get; private set; } = response.AcceptTalkOnlyFriend;

    public bool TalkNotificationEnabled { get; private set; } = response.TalkNotificationEnabled;

    /// <summary>Whose messages show at the foot of the screen.</summary>
    public ChatNotificationTargetType AcceptFooterInfo { get; private set; } = response.AcceptFooterInfo;

    public bool AcceptPresentOnlyFriend { get; } = response.AcceptPresentOnlyFriend;

    public PowerSavingMode PowerSavingMode { get; private set; } = response.PowerSavingMode;

    private (bool, bool, bool, bool, bool, ChatNotificationTargetType, PowerSavingMode) Values
    {
        get => (NotifyBeforeGuildBattle, NotifyWhenBazaarItemIsSold, NotifyNews, AcceptTalkOnlyFriend, TalkNotificationEnabled, AcceptFooterInfo, PowerSavingMode);
        set => (NotifyBeforeGuildBattle, NotifyWhenBazaarItemIsSold, NotifyNews, AcceptTalkOnlyFriend, TalkNotificationEnabled, AcceptFooterInfo, PowerSavingMode) = value;
    }

    /// <summary>Takes the values and answers whether any of them is new.</summary>
    public bool DetectChangesAndApply(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType acceptFooterInfo,
        PowerSavingMode powerSavingMode)
    {
        var before = Values;
        Values = (notifyBeforeGuildBattle, notifyWhenBazaarItemIsSold, notifyNews, acceptTalkOnlyFriend, talkNotificationEnabled, acceptFooterInfo, powerSavingMode);
        return Values != before;
    }

    /// <summary>Takes the values and tells the server if any of them is new.</summary>
    public IObservable<Unit> UpdateSettings(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType acceptFooterInfo,
        PowerSavingMode powerSavingMode)
    {
        var isNewsChanged = notifyNews != NotifyNews;
        var isChanged = DetectChangesAndApply(
            notifyBeforeGuildBattle, notifyWhenBazaarItemIsSold, notifyNews, acceptTalkOnlyFriend, talkNotificationEnabled, acceptFooterInfo, powerSavingMode);
        if (!isChanged)
        {
            return Observable.ReturnUnit();
        }

        return isNewsChanged ? Upload().Do(_ => AnalyticsEvents.SetPushOtherEnabled(NotifyNews)) : Upload();
    }

    /// <summary>Tells the server whether the player wants to save power, unless it knows.</summary>
    public IObservable<Unit> UpdatePowerSavingMode(bool isPowerSaving)
    {
        var mode = isPowerSaving ? PowerSavingMode.Saving : PowerSavingMode.None;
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
