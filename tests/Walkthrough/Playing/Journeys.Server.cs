using Player = Solvane.Server.Player;
using Solvane.Server;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Walkthrough;

internal abstract partial class Journeys
{
    /// <summary>The player's stamina on the server.</summary>
    protected int Stamina => OnServer(player => Server.Get<Ranks>().StaminaOf(player).Points);

    /// <summary>Asks something about the player on the server, or changes it there.</summary>
    protected T OnServer<T>(Func<Player, T> turn) => Await(Server.TakeTurnAsync(Uid, turn));

    protected void OnServer(Action<Player> turn) => Await(Server.TakeTurnAsync(Uid, turn));

    /// <summary>Somebody else says something in a room.</summary>
    protected void Speak(uint uid, ChatRoomId room, string text) =>
        Await(Server.TakeTurnAsync(uid, speaker => Server.Get<Talk>().Post(room, speaker, new PlainMessage(text))));

    /// <summary>How many of something the player has on the server.</summary>
    protected long Count(ObjectCategory category, int id = 0) => OnServer(player => Server.Get<Possessions>().Count(player, category, id));
}
