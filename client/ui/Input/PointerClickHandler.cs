/*
 * Turns the event system's clicks into a stream; clicks before the first call of
 * OnClickAsObservable go unheard.
 */
namespace Solvane.Quorin.Features.UI;

/// <summary>Tells clicks on its object.</summary>
public class PointerClickHandler : StreamTrigger, IPointerClickHandler
{
    private Subject<Unit>? _onClicked;

    public IObservable<Unit> OnClickAsObservable() => Open(ref _onClicked);

    public void OnPointerClick(PointerEventData data) => _onClicked?.OnNext(Unit.Default);
}
