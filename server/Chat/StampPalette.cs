using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Which stamps a player has at hand, and where.</summary>
internal sealed class StampPalette(Possessions possessions, GameTables tables) : IFills<UserStampResponse>
{
    private const int Pages = 4;
    private const int PlacesOnPage = 12;

    public bool Owns(Player player, int stampId) => possessions.Knows(ObjectCategory.Stamp, stampId) && possessions.Count(player, ObjectCategory.Stamp, stampId) > 0;

    public void Arrange(Player player, PalettePlace[] places)
    {
        Refusal.Unless(places.All(place => place is { Page: >= 0 and < Pages, Order: >= 0 and < PlacesOnPage } && Owns(player, place.StampId)));
        Refusal.Unless(places.DistinctBy(static place => (place.Page, place.Order)).Count() == places.Length);
        player.Section<TalkChoices>().Palette = places;
    }

    /// <summary>A stamp that is gone from the tables leaves its place empty.</summary>
    public void Fill(Player player, UserStampResponse record)
    {
        var places = player.Section<TalkChoices>().Palette
            ?? tables.Master.StampMasterResponses.Where(static stamp => stamp.IsDefault).Take(PlacesOnPage).Select(static (stamp, order) => new PalettePlace(0, order, stamp.StampId));
        record.PageSetting =
        [
            .. from place in places
               where record.StampIds.Contains(place.StampId)
               select new StampResponse { StampId = place.StampId, Page = place.Page, OrderInPage = place.Order },
        ];
    }
}

internal sealed class PaletteAnswers(Session session, StampPalette palette, StackRecords records) : IAnswers<IChat>
{
    /// <summary>Replaces the whole palette. An empty place has no stamp above 0.</summary>
    public UserStampResponse UpdateUserStampInfoAsync(int[] pages, int[] orderInPages, int[] stampIds)
    {
        Refusal.Unless(pages.Length == stampIds.Length && orderInPages.Length == stampIds.Length);
        palette.Arrange(session.Player, [.. stampIds.Select((id, index) => new PalettePlace(pages[index], orderInPages[index], id)).Where(static place => place.StampId > 0)]);
        return records.Stamps(session.Player);
    }
}
