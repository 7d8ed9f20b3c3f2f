namespace Solvane.Quorin.Areas.Shared.Components;

/// <summary>Keeps things of the world on the middle of a panel.</summary>
internal static class PanelTrace
{
    /// <summary>Moves something there now and whenever the panel moves, until the result is disposed. What is destroyed meanwhile is let go.</summary>
    public static IDisposable Follow(PanelBase panel, Func<Transform?> target, Vector2 offset = default)
    {
        Place();
        return Observable.EveryChange(() => panel.RectTransform.Position).Subscribe(_ => Place());

        void Place() => target().Alive()?.Position = new(panel.RectTransform.GetCenterWorldPosition() + offset, 0);
    }
}
