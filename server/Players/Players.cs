namespace Solvane.Server;

/// <summary>Finds players, makes new ones, and brings prepared ones to where they are to be.</summary>
internal sealed class Players(Store store, PlayerTables tables, Ranks ranks, Hooks hooks, Lazy<Residents> residents, TimeProvider time)
{
    /// <summary>People count on from here. Residents stand below.</summary>
    public const uint UidBase = 10_000;

    /// <summary>Veterans have ranks left to rise.</summary>
    private const double VeteranProgress = 0.8;

    /// <summary>Everybody, residents too, to read only.</summary>
    public IReadOnlyList<Player> All
    {
        get
        {
            residents.Value.SettleAll();
            return store.All<Player>();
        }
    }

    /// <summary>Takes a player, if there is one.</summary>
    public Player? Find(uint uid) => residents.Value.Settle(uid) ? store.Get<Player>(uid) : store.Find<Player>(uid);

    /// <summary>Takes a player. The call is refused if there is none.</summary>
    public Player Get(uint uid) => Find(uid) ?? throw Refusal.Because("找不到這位玩家。");

    /// <summary>A player to read only, which is cheaper for long lists.</summary>
    public Player? Peek(uint uid)
    {
        residents.Value.Settle(uid);
        return store.Peek<Player>(uid);
    }

    public Player Register()
    {
        var player = Add(NextUid(), isResident: false);
        Equip(player);
        return player;
    }

    public void LogIn(Player player)
    {
        Equip(player);
        player.LastLogin = time.GetUtcNow();
        hooks.Tell(new LoggedIn(player));
    }

    /// <summary>If the clock was ahead for a while, what has its time noted would stand still until the clock gets there again.</summary>
    public void FollowClock(uint uid)
    {
        var now = time.GetUtcNow();
        if (store.Peek<Player>(uid) is { } known && (known.LastLogin > now || known.Ap.Since > now))
        {
            var player = store.Take(known);
            (player.LastLogin, player.Ap) = (now, player.Ap with { Since = now });
            player.Sections.TurnBack(time.GetLocalNow());
        }
    }

    /// <summary>Notes now and then that a player is still here, whose game may stay open for days.</summary>
    public void Attend(uint uid)
    {
        if (Peek(uid) is { } player && time.GetUtcNow() - player.LastLogin > 1.Hours())
        {
            Get(uid).LastLogin = time.GetUtcNow();
        }
    }

    /// <summary>Somebody does something that others see, so a resident can't have been away for hours.</summary>
    public void Show(uint uid)
    {
        if (Peek(uid) is { IsResident: true })
        {
            Get(uid).LastLogin = time.GetUtcNow();
        }
    }

    public void Prepare(Player player, PreparedPlayer kind)
    {
        if (kind != PreparedPlayer.New)
        {
            var isVeteran = kind == PreparedPlayer.Veteran;
            Grow(player, isVeteran ? (int)(ranks.Top * VeteranProgress) : 1, isVeteran);
        }
    }

    /// <summary>Adds a player who is still to be equipped.</summary>
    public Player Add(uint uid, bool isResident)
    {
        var (start, now) = (tables.NewPlayer, time.GetUtcNow());
        var player = new Player { Uid = uid, IsResident = isResident, Registered = now, LastLogin = isResident ? default : now, Name = start.Name, Message = start.Message, Role = start.Role };
        player.Ap = new(ranks.Of(player).MaxAP, now);
        return store.Add(player);
    }

    public void Equip(Player player)
    {
        foreach (var area in hooks.Of<IEquipsPlayers>().Where(area => player.SetUps.Add(area.GetType().Name)))
        {
            area.Equip(player);
        }
    }

    /// <summary>Each area grows a player once, and once more to a veteran.</summary>
    public void Grow(Player player, int rank, bool isVeteran)
    {
        if (ranks.Of(player).Level < rank)
        {
            ranks.AddExp(player, ranks.ExpFor(rank) - player.Exp);
            player.Ap = new(ranks.Of(player).MaxAP, time.GetUtcNow());
        }

        foreach (var area in hooks.Of<IGrowsPlayers>().Where(area => player.SetUps.Add($"{area.GetType().Name}.{(isVeteran ? "Veteran" : "Grown")}")))
        {
            area.Grow(player, new((rank - 1.0) / (ranks.Top - 1), isVeteran, Dice.For(area.GetType().Name, player.Uid)));
        }
    }

    private uint NextUid()
    {
        while (true)
        {
            // Players of an earlier version's state weren't counted here.
            var uid = UidBase + (uint)store.NextId<Player>();
            if (store.Peek<Player>(uid) is null)
            {
                return uid;
            }
        }
    }
}
