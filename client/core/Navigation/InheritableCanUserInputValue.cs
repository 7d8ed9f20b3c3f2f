namespace Solvane.Quorin.Core.Scene;

/// <summary>A scene's own input gate under one that all scenes share: open while both are. Setting it moves the own one.</summary>
internal sealed class InheritableCanUserInputValue(IReactiveProperty<bool> shared, bool initialValue) : IReactiveProperty<bool>
{
    private readonly ReactiveProperty<bool> own = new(initialValue);

    public bool Value
    {
        get => own.Value && shared.Value;
        set => own.Value = value;
    }

    public bool HasValue => true;

    public IDisposable Subscribe(IObserver<bool> observer) => shared.CombineLatest(own, static (all, one) => all && one).Subscribe(observer);
}
