/*
 * Keeps a player's own invitation texts by number and sends clients the full set, with a default
 * wherever the player has written none.
 */
using Solvane.Share.Logics;
using Solvane.Share.Responses.General;
using Solvane.Share.Responses.Quest;

namespace Solvane.Server;

/// <summary>The words with which a player invites others into a room.</summary>
internal sealed class InvitationTexts : IFills<InitialUserDataResponse>
{
    /// <summary>
    /// The index is the TextNo and the key of the player's own texts, so reordering changes which
    /// default a number shows.
    /// </summary>
    private static readonly string[] defaults = ["一起去冒險吧！", "還缺一個人，來幫忙好嗎？", "第一次挑戰，請多指教！", "收集材料中，歡迎加入！"];

    /// <summary>
    /// Numbers run from 0 to 3, one per default. Longer texts are cut, not refused.
    /// </summary>
    public static void Change(Player player, int number, string text)
    {
        Refusal.Unless(number >= 0 && number < defaults.Length);
        player.Section<InvitationState>().Own[number] = PlayerText.Cut(text, TextLimits.RoomInvitation);
    }

    public void Fill(Player player, InitialUserDataResponse record) => record.UserLobbyInvitationTextResponses =
    [
        .. defaults.Select((text, number) =>
            new UserLobbyInvitationTextResponse { Uid = player.Uid, TextNo = number, Text = player.Section<InvitationState>().Own.GetValueOrDefault(number, text) }),
    ];

    private sealed class InvitationState
    {
        public Dictionary<int, string> Own { get; set; } = [];
    }
}
