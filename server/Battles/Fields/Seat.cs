namespace Solvane.Server.Battles;

/// <summary>A person's place in a field. It outlasts the person's connections.</summary>
internal sealed class Seat(Field battlefield, uint uid, BattlePlayer player)
{
    public Field Field => battlefield;

    public uint Uid => uid;

    /// <summary>The figure that the person steers.</summary>
    public BattlePlayer Player
    {
        get;
        set
        {
            field.IsOperated = false;
            field = value;
            field.IsOperated = Presence == Presence.Present;
        }
    } = player;

    public BattleConnection? Connection { get; set; }

    public Presence Presence
    {
        get;
        set
        {
            field = value;
            Player.IsOperated = value != Presence.Away;
        }
    } = Presence.Away;

    /// <summary>For how many milliseconds the field has waited for the person to build their scene, this time and all times before.</summary>
    public int AwaitedFor { get; set; }

    /// <summary>The person is out of the fight, and only watches the way out.</summary>
    public bool IsLeaving { get; set; }

    /// <summary>The client has reported ready, and hasn't been told yet where things stand.</summary>
    public bool NeedsBriefing { get; set; }

    /// <summary>Something has happened without the client that it can only catch up with by building its scene anew.</summary>
    public bool HasMissedSomething { get; set; }

    public Question? Question { get; set; }

    public long AskedAt { get; set; }

    public void Send<T>(BattleStream<T> stream, T message) => Connection?.Send(stream, message);
}

internal enum Presence
{
    /// <summary>Has the join record, and is building its scene.</summary>
    Loading,
    Present,

    /// <summary>Cut off or silent. The figure fights on auto.</summary>
    Away,
}

/// <summary>Something that clients are to play, and then confirm with the same type and id.</summary>
/// <param name="Type">A value of the mode's own sync types.</param>
/// <param name="Id">What it is about.</param>
internal sealed record Question(int Type, long Id)
{
    public const int DefaultPatience = 30_000;

    /// <summary>The milliseconds after which those who haven't answered count as away.</summary>
    public int Patience { get; init; } = DefaultPatience;

    /// <summary>Whether a client that has missed it must build its scene anew.</summary>
    public bool IsImportant { get; init; } = true;
}
