namespace Solvane.Quorin.Core.Scene;

/// <summary>Leaves room between popups for what belongs to each.</summary>
public class SolvanePopupService : PopupService
{
    private const int Distance = 200;

    protected override int BaseOrder => 1100;

    protected override int PushCore(IPopup popup, int currentOrder) => currentOrder + Distance;

    protected override int PopCore(IPopup popup, int currentOrder) => currentOrder - Distance;
}
