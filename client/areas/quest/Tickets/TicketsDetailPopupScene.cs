using Solvane.Quorin.Areas.Quest.Presenters.Selection;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Scenes;

public sealed class TicketsDetailPopupSceneAtgs(IEnumerable<SolvaneObjectResponse> tickets) : PopupSceneArgsBase(SceneNames.TicketsDetailPopup)
{
    public SolvaneObjectResponse[] Tickets { get; } = [.. tickets];
}

/// <summary>The tickets that a quest asks for.</summary>
public sealed class TicketsDetailPopupScene : ArgumentPopupSceneBase<TicketsDetailPopupSceneAtgs>
{
    [Stored]
    public PanelBase TicketsDetail { get; set; } = null!;

    [Stored]
    public TicketDetailPresenter Template { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(OkButton);

    protected override void Fill(TicketsDetailPopupSceneAtgs args) => TicketsDetail.Refill(Template, args.Tickets, (row, ticket) => row.Initialize(ticket, SceneShared));
}
