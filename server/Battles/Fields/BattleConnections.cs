namespace Solvane.Server.Battles;

/// <summary>The channels that clients have opened for their battles. It is used within turns.</summary>
internal sealed class BattleConnections(Connections admitted, Outbox outbox)
{
    private readonly Dictionary<string, BattleConnection> byId = [];

    /// <summary>Refuses a call that has come another way than over a connection of the caller's.</summary>
    public BattleConnection Of(string id, uint uid)
    {
        Refusal.Unless(admitted.Find(id) == uid);
        if (!byId.TryGetValue(id, out var connection))
        {
            foreach (var forgotten in byId.Keys.Where(known => admitted.Find(known) is null).ToArray())
            {
                byId.Remove(forgotten);
            }

            byId[id] = connection = new(uid, outbox);
        }

        return connection;
    }
}
