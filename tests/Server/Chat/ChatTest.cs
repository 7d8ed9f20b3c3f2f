/*
 * Gives the chat tests short ways to talk, read and listen as a given player. A room is addressed
 * by a ChatRoomId, which the helpers split into its two numbers and its type where a call wants
 * them apart. Listening has to be opened before the action whose push a test waits for.
 */
using System.Reactive.Linq;
using Solvane.ServiceDefinitions.Api;
using Solvane.ServiceDefinitions.Hubs.Chat;
using Solvane.Share.Enums;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Server.Tests.Chat;

public abstract class ChatTest : ServerTest
{
    protected const uint TeaMerchant = 9001;
    protected const int Stamp = 1001;

    private protected static IChat Chat(GameClient client) => client.Service<IChat>();

    /// <summary>
    /// The room's name is fixed, and tests look for it when they check who was invited.
    /// </summary>
    private protected static async Task<ChatRoomId> GroupAsync(GameClient host, params uint[] uids) =>
        (await Chat(host).CreateGroupRoomAsync("宵夜團", Stamp, ChatRoomFlags.None, uids).Reply).ChatRoomId();

    private protected static async Task<ChatMessageSendResponse> SayAsync(GameClient client, ChatRoomId room, string text) =>
        await Chat(client).SubmitTextAsync(room.X, room.Y, room.ChatRoomIdType, text).Reply;

    /// <summary>The oldest first, without the greeting of the game's helper.</summary>
    private protected static async Task<ChatMessageResponse[]> LogAsync(GameClient client, ChatRoomId room) =>
        Array.FindAll(await Chat(client).GetChatMessagesAsync(room.X, room.Y, room.ChatRoomIdType, 0, 999).Reply, static message => message.Type != ChatMessageType.BotText);

    /// <summary>
    /// Null means that the player's list does not show the room; a room listed twice would throw.
    /// </summary>
    private protected static async Task<ChatRoomStatusResponse?> ListedAsync(GameClient client, ChatRoomId room) =>
        (await Chat(client).GetChatContextAsync().Reply).Rooms.SingleOrDefault(status => status.ChatRoomId() == room);

    /// <summary>
    /// Awaiting this before sending matters, since a message sent earlier may go by unheard.
    /// </summary>
    private protected static Task<Pushes<ChatMessageResponse>> ListenAsync(GameClient client, ChatRoomId room) =>
        Pushes.OpenAsync(client.Service<IChatHubClient>().OnMessageReceived2Async(room));

    private protected static Task<Pushes<ChatRoomUpdateInfoResponse>> WatchAsync(GameClient client, ChatRoomId room) =>
        Pushes.OpenAsync(client.Service<IChatHubClient>().OnRoomUpdated2Async(room));
}
