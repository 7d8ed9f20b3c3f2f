/*
 * While active, gives a selection feedback for each change of the toggle on its object, looking
 * for an ImprexizedToggle first and a plain Toggle second.
 */
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Features.UI;

/// <summary>Lets players feel that a switch has turned over.</summary>
[Stylable]
public class UIFeedback : TalmetBehaviour
{
    private static readonly Logger logger = new(nameof(UIFeedback));

    protected override void OnActivate()
    {
        base.OnActivate();
        // The first value of Selected is dropped, so that only later ones count as a switch.
        var changes = GetComponent<ImprexizedToggle>()?.Selected.Skip(1) ?? GetComponent<Toggle>()?.OnValueChangedAsObservable().DistinctUntilChanged();
        if (changes is null)
        {
            logger.Debug("ToggleまたはImprexizedToggleが見つかりません。");
            return;
        }

        changes.Where(_ => IsActiveAndEnabled).Subscribe(static _ => UIFeedbackGenerator.SelectionChanged()).AddTo(ActiveTimeDisposables);
    }
}
