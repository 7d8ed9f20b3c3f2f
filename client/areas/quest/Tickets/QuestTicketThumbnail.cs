namespace Solvane.Quorin.Areas.Quest.Scripts;

/// <summary>Tickets as a tile that can be chosen.</summary>
public sealed class QuestTicketThumbnail(QuestTicket ticket) : DisposableLogicBase
{
    public QuestTicket QuestTicket => ticket;

    public ReactiveProperty<bool> IsFiltered { get; } = new();

    public Func<QuestTicketThumbnail, IObservable<Unit>>? OnClickEvent { get; set; }

    public Func<QuestTicketThumbnail, IObservable<Unit>>? LongTapEvent { get; set; }
}
