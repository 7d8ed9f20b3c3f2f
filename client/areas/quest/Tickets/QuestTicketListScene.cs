using Solvane.Quorin.Areas.Item.Scenes;
using Solvane.Quorin.Areas.Item.Scripts;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scenes;

/// <summary>The tickets that the player holds, as the server knows them.</summary>
public sealed class QuestTicketList : SolvaneObjectList
{
    public override IObservable<SolvaneObjectResponse[]?> GetSolvaneObjectList() => QuestTicket.RegisterUserQuestTicketCache().Select(static SolvaneObjectResponse[]? (_) =>
    [
        .. from record in ApplicationContext.Current.User.UserQuestTickets.All
           let ticket = new QuestTicket(record)
           where ticket.Num > 0
           orderby ticket.Order
           select new SolvaneObjectResponse
           {
               ObjectCategory = ObjectCategory.QuestTicket,
               ObjectId = ticket.TicketId,
               Num = ticket.Num,
               Name = ticket.Name,
               Description = ticket.Desc,
               Icon = ticket.Master.Icon,
           },
    ]);
}

public sealed class QuestTicketListScene() : SolvaneObjectListSceneBase(new QuestTicketList(), Term.Shared.CategoryQuestTicket);
