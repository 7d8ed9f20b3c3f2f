/*
 * Checks how PopupService numbers popups and where it places the darkness behind them. Two small
 * fakes stand in for the screen: Popup remembers its order and whether it is suspended, and
 * Blackout holds what the service sets. The test framework builds the class anew for each test, so
 * numbering starts from the beginning.
 */
using Talmet.Quorin.Scene;

namespace Foundation.Tests.Scenes;

public sealed class PopupServiceTests
{
    private readonly Blackout blackout = new();
    private readonly PopupService service = new();

    public PopupServiceTests() => service.BlackoutProvider = blackout;

    [Fact]
    public void Each_popup_lies_over_the_last_one_and_the_darkness_right_below()
    {
        var popups = Push(3);
        // Orders start at 710 and rise by two, which leaves a free number below each popup for the
        // darkness: 714 - 1 = 713.
        Assert.Equal([710, 712, 714], popups.Select(popup => popup.Order));
        Assert.Equal((true, 713), (blackout.IsActive, blackout.Order));

        service.Pop();
        service.Pop();
        Assert.Equal((true, 709), (blackout.IsActive, blackout.Order));
        service.Pop();
        Assert.Equal((false, 709), (blackout.IsActive, blackout.Order));

        // The odd value shows that popping an empty stack does not touch the darkness, nor push
        // the next order below 710.
        blackout.Order = 5;
        service.Pop();
        Assert.Equal(5, blackout.Order);
        Assert.Equal(710, Push(1)[0].Order);
    }

    [Fact]
    public void Clearing_starts_afresh()
    {
        Push(3);
        service.Clear();
        Assert.Equal((false, 709), (blackout.IsActive, blackout.Order));
        Assert.Equal(710, Push(1)[0].Order);
    }

    [Fact]
    public void Suspended_popups_come_back_as_they_were()
    {
        var popups = Push(2);
        var suspension = service.Suspend();
        Assert.All(popups, popup => Assert.False(popup.IsShown));
        Assert.False(blackout.IsActive);
        // Numbering starts again while the others are suspended.
        Assert.Equal(710, Push(1)[0].Order);
        Assert.Equal((true, 709), (blackout.IsActive, blackout.Order));

        suspension.Dispose();
        // Disposing a second time must change nothing.
        suspension.Dispose();
        Assert.All(popups, popup => Assert.True(popup.IsShown));
        Assert.Equal((true, 711), (blackout.IsActive, blackout.Order));
        // The popup pushed in between no longer counts: after 710 and 712 comes 714.
        Assert.Equal(714, Push(1)[0].Order);
    }

    private Popup[] Push(int count)
    {
        Popup[] popups = [.. Enumerable.Range(0, count).Select(_ => new Popup())];
        // Pushes in array order, so a higher index lies further up.
        Array.ForEach(popups, service.Push);
        return popups;
    }

    private sealed class Blackout : IPopupBlackoutProvider
    {
        public bool IsActive { get; set; }

        public int Order { get; set; }
    }

    private sealed class Popup : IPopup
    {
        public int Order { get; private set; }

        public bool IsShown { get; private set; } = true;

        public void SetOrder(int order) => Order = order;

        public void Suspend() => IsShown = false;

        public void Resume() => IsShown = true;
    }
}
