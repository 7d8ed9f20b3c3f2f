namespace Solvane.Server;

internal sealed class TownState
{
    public Dictionary<GatherId, PlaceState> Places { get; set; } = [];

    public long LastStockId { get; set; }

    public PetWork? Work { get; set; }

    /// <summary>The player's last expedition.</summary>
    public Visit? Trip { get; set; }

    /// <summary>Who came here, the newest last.</summary>
    public List<Visit> Visits { get; set; } = [];

    /// <summary>The week of trade that <see cref="Trades"/> counts for.</summary>
    public int TradeEventId { get; set; }

    public Dictionary<int, int> Trades { get; set; } = [];
}

internal sealed class PlaceState
{
    public long Exp { get; set; }

    /// <summary>Since when the next find has been ripening.</summary>
    public DateTimeOffset Since { get; set; }

    public List<Find> Stock { get; set; } = [];
}

/// <summary>A material that lies ready. It is drawn when it appears, so that the player sees what they pick up.</summary>
internal sealed record Find(long Id, int MaterialId, bool IsCritical, bool IsByPet)
{
    public Reward Reward => new(ObjectCategory.AccessoryMaterial, MaterialId, IsCritical ? 2 : 1);
}

internal sealed record PetWork(GatherId Place, int CrystalId, DateTimeOffset Began);

/// <summary>An expedition. Visitor and host each keep their own record of it, under the same id.</summary>
internal sealed class Visit
{
    public long Id { get; set; }

    public uint VisitorUid { get; set; }

    public uint HostUid { get; set; }

    public DateTimeOffset Departed { get; set; }

    public string Message { get; set; } = "";

    public ExpeditionStatus Status { get; set; }

    public GatherId? Place { get; set; }

    /// <summary>What the host got.</summary>
    public List<Find> Finds { get; set; } = [];

    /// <summary>What the host's place gained.</summary>
    public int HostExp { get; set; }
}

internal static class PlayerTown
{
    extension(Player player)
    {
        public TownState Town => player.Section<TownState>();
    }
}
