namespace Talmet.Quorin.Components.UI.Controls;

/// <summary>A component that only tells of its life.</summary>
public class Element : LightweightObservableComponent;
