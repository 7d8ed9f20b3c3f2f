using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Shop.Presenters;

public sealed record PaymentPackBadgePresenterArgs(int UnreadCount);

/// <summary>How many packs the player hasn't looked at.</summary>
public sealed class PaymentPackBadgePresenter : UnreadBadgePresenterBase<PaymentPackBadgePresenterArgs>
{
    public override void Initialize(PaymentPackBadgePresenterArgs argument, SceneSharedParameters sceneShared) => UpdateUnreadCount(argument.UnreadCount);
}
