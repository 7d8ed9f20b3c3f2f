using Grpc.Core;
using Solvane.Server.Rpc;
using Solvane.Server.Tables;
using Solvane.Service.Api;
using Solvane.Share.Enums;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

internal sealed class User(Session session, GameTables tables, PlayerRecords records, OneTimeTokens tokens) : IAnswers<IUser>
{
    public int GetClearCacheAndMarkAsDoneAsync() => (int)ClearCacheType.None;

    public UserResponse GetUserDataAsync() => records.User(session.Player);

    public string GenerateOneTimeTokenAsync() => tokens.Issue(session.Player.Uid);

    public FooterBadgeStatusResponse GetCurrentFooterBadgeStatusesAsync() => new() { MasterDataHashCode = tables.Hash };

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

    public void ChangeCurrentDeckAsync(RoleType roleType, int deckId)
    {
        var player = session.Player;
        if (!player.Decks.Exists(deck => deck.Role == roleType && deck.Id == deckId))
        {
            throw new RpcException(new Status(StatusCode.NotFound, $"There is no deck {deckId} for {roleType}."));
        }

        player.Role = roleType;
        player.DeckIds[roleType] = deckId;
    }
}
