namespace Solvane.Quorin.Features.UI;

/// <summary>Tells firm presses from clicks on screens that feel how hard they are pressed. On others it is silent.</summary>
public sealed class ObservableStrongPointerDownTrigger : PressTriggerBase
{
    private const float StrongPressure = 1 / 2.5f;

    protected override bool IsSpecial => ReadPressure() > StrongPressure;

    /// <summary>How hard the first finger presses, as a share of what the screen can tell. Desktop screens tell nothing.</summary>
    internal static Func<float?> ReadPressure { get; set; } = static () => null;

    /// <summary>Gives the press once it is firm enough.</summary>
    public IObservable<PointerEventData> OnStrongPointerDownAsObservable() => OnSpecialPressAsObservable();

    protected override void OnStart() => enabled = ReadPressure() is not null;
}
