namespace Solvane.Quorin.Core.Extensions;

public static class ToggleBinding
{
    /// <summary>Lets a toggle show a state. Only the player's changes are reported; one that the state doesn't follow is taken back.</summary>
    public static IDisposable Bind(this Toggle toggle, IObservable<bool> state, Action<bool> change)
    {
        var isOn = false;
        return StableCompositeDisposable.Create(
            state.Subscribe(value => toggle.IsOn = isOn = value),
            toggle.OnValueChangedAsObservable().Where(value => value != isOn).Subscribe(value =>
            {
                change(value);
                toggle.IsOn = isOn;
            }));
    }
}
