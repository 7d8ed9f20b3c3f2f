/*
 * Shows the player's quest tickets as rows and opens the selling popup for the one that is
 * clicked. LoadListAsync stores the fetched tickets in a field, and ShowList builds its rows from
 * that field alone, so it shows nothing new until a load has run. RowOf turns one ticket into one
 * row.
 */
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarSellTicketSelectListSceneSceneArgs() : SceneArgsBase(SceneNames.BazaarSellTicketSelectList);

/// <summary>The player's quest tickets, of which they pick one kind to sell.</summary>
public sealed class BazaarSellTicketSelectListScene : BazaarListSceneBase
{
    private const int LongestName = 7;
    private const int MostShown = 999;

    private QuestTicket[] tickets = [];

    protected override bool IsRenewed(Arrival arrival) => arrival == Arrival.Anew;

    protected override IObservable<Unit> LoadListAsync() => QuestTicket.GetQuestTickets().Do(held => tickets = held).ToUnit();

    protected override void ShowList(bool keepsPlace = false)
    {
        Status!.Say(ListedText(Context.OnReleaseItemNum, SolvaneColor.UIFontColor.Normal));
        // False sorts before true, so tickets that can be dealt come first and the others follow,
        // each group by rising TicketId. Tickets with none left are dropped.
        Board.ShowRows(
            tickets.Where(static ticket => ticket.Num > 0).OrderBy(static ticket => !ticket.CanDeal).ThenBy(static ticket => ticket.TicketId).Select(RowOf), Term.Bazaar.TicketEmpty.GetTerm(), keepsPlace: keepsPlace);
    }

    private static BazaarRow RowOf(QuestTicket ticket)
    {
        var item = BazaarSellItem.CreateTicketItem(ticket.TicketId, ticket.Num);
        // A ticket that can't be dealt has no click action, yet a long tap still opens its
        // details.
        return new(item.Item, item.ObjectName.ToTruncatedText(LongestName) + ticket.Num.ToCounterStopText(MostShown))
        {
            Footnote = ticket.CanDeal ? ticket.Desc : "無法交易",
            IsDimmed = !ticket.CanDeal,
            OnClickEvent = ticket.CanDeal ? () => OpenAsync(new BazaarSellItemSelectListPopupSceneArgs(item)) : null,
            LongTapEvent = item.OpenDetailAsync,
        };
    }
}
