namespace Talmet.Quorin.Scene;

public partial class PopupService
{
    /// <summary>Popups that are shown and hidden together.</summary>
    private sealed class Layer(PopupService owner)
    {
        private readonly Stack<IPopup> popups = [];
        private int order = owner.BaseOrder;

        public void Push(IPopup popup)
        {
            if (popups.TryPeek(out var covered))
            {
                order = owner.PushCore(popup, order);
                covered.SetCovered(true);
            }

            popups.Push(popup);
            PlaceBlackout();
            popup.SetOrder(order);
            ShowTop();
        }

        /// <summary>Unless something above all popups hides it.</summary>
        public void ShowTop()
        {
            if (popups.TryPeek(out var top))
            {
                top.SetCovered(owner.IsCovered);
            }
        }

        public void Pop()
        {
            if (!popups.TryPop(out var popup))
            {
                return;
            }

            var below = owner.PopCore(popup, order);
            if (popups.Count > 0)
            {
                order = below;
            }

            ShowTop();
            PlaceBlackout();
        }

        public void Clear()
        {
            popups.Clear();
            order = owner.BaseOrder;
            PlaceBlackout();
        }

        public void Suspend()
        {
            foreach (var popup in popups)
            {
                popup.Suspend();
            }

            if (owner.BlackoutProvider is { } blackout)
            {
                blackout.IsActive = false;
            }
        }

        public void Resume()
        {
            foreach (var popup in popups)
            {
                popup.Resume();
            }

            PlaceBlackout();
        }

        private void PlaceBlackout()
        {
            if (owner.BlackoutProvider is { } blackout)
            {
                blackout.IsActive = popups.Count > 0;
                blackout.Order = owner.GetBlackoutOrder(order);
            }
        }
    }
}
