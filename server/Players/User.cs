using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class User(Session session, GameTables tables, PlayerRecords records, Hooks hooks, OneTimeTokens tokens) : IAnswers<IUser>
{
    public int GetClearCacheAndMarkAsDoneAsync() => (int)ClearCacheType.None;

    public UserResponse GetUserDataAsync() => records.Own(session.Player);

    public string GenerateOneTimeTokenAsync() => tokens.Issue(session.Uid);

    public FooterBadgeStatusResponse GetCurrentFooterBadgeStatusesAsync() =>
        hooks.Fill(session.Player, new FooterBadgeStatusResponse { MasterDataHashCode = tables.Hash });

    /// <summary>Taken and forgotten: this server notifies the players in the game only.</summary>
    public void UpdatePushNotificationDeviceTokenAsync(string deviceToken)
    {
    }

    /// <summary>Taken and forgotten: nobody advertises here.</summary>
    public void RegisterAdvertisingIdAsync(string advertisingId)
    {
    }

    public void UpdatePowerSavingModeAsync(PowerSavingMode powerSavingMode) => session.Player.Settings.PowerSavingMode = powerSavingMode;

    public void UpdateSystemSettingsAsync(
        bool notifyBeforeGuildBattle,
        bool notifyWhenBazaarItemIsSold,
        bool notifyNews,
        bool acceptTalkOnlyFriend,
        bool talkNotificationEnabled,
        ChatNotificationTargetType acceptFooterInfo,
        bool acceptPresentOnlyFriend,
        PowerSavingMode powerSavingMode) => session.Player.Settings = new()
    {
        NotifyBeforeGuildBattle = notifyBeforeGuildBattle,
        NotifyWhenBazaarItemIsSold = notifyWhenBazaarItemIsSold,
        NotifyNews = notifyNews,
        AcceptTalkOnlyFriend = acceptTalkOnlyFriend,
        TalkNotificationEnabled = talkNotificationEnabled,
        AcceptFooterInfo = acceptFooterInfo,
        AcceptPresentOnlyFriend = acceptPresentOnlyFriend,
        PowerSavingMode = powerSavingMode,
    };
}
