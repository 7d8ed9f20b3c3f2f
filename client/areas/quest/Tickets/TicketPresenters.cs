using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Quest.Presenters.Selection;

public sealed class TicketsPresenter : RowListPresenter<SolvaneObjectResponse, TicketPresenter>;

/// <summary>A ticket that a quest's row asks for.</summary>
public sealed class TicketPresenter : SolvanePresenterBase<SolvaneObjectResponse>
{
    [Stored]
    public ImageElement ItemIcon { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    public override void Initialize(SolvaneObjectResponse ticket, SceneSharedParameters sceneShared)
    {
        SolvaneObjectBase.Create(ticket).Icon.SubscribeToImage(ItemIcon).AddTo(LifetimeDisposables);
        NumText.Text = ticket.IsHeld() ? $"x{ticket.Num}" : $"x{ticket.Num}".ToEnclosedInColorTag(SolvaneColor.UIFontColor.Warning);
    }
}

/// <summary>A ticket that a quest asks for, and how many of them the player has.</summary>
public sealed class TicketDetailPresenter : SolvanePresenterBase<SolvaneObjectResponse>
{
    [Stored]
    public ImageElement ItemIcon { get; set; } = null!;

    [Stored]
    public TextElement TicketNameText { get; set; } = null!;

    [Stored]
    public TextElement TicketNumElement { get; set; } = null!;

    public override void Initialize(SolvaneObjectResponse ticket, SceneSharedParameters sceneShared)
    {
        var item = SolvaneObjectBase.Create(ticket);
        var color = ticket.IsHeld() ? SolvaneColor.UIFontColor.Dark : SolvaneColor.UIFontColor.WarningForLight;
        item.Icon.SubscribeToImage(ItemIcon).AddTo(LifetimeDisposables);
        (TicketNameText.Text, TicketNumElement.Text) = ($"{item.Name}x{ticket.Num}", $"{ticket.CountHeld()}".ToEnclosedInColorTag(color));
    }
}
