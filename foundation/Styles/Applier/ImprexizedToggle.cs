using Talmet.Quorin.Extensions;

namespace Talmet.Quorin.Components.Imprex;

/// <summary>Makes a button a switch: each click turns it over, and its object shows the secondary pattern while it is on.</summary>
[Stylable]
[RequiresComponent(typeof(Button))]
public sealed class ImprexizedToggle : SimplePresenterBase<bool>
{
    private CompositeDisposable? subscriptions;

    /// <summary>Can be set from code too.</summary>
    public ReactiveProperty<bool> Selected { get; private set; } = new(false);

    public override void Initialize(bool argument)
    {
        subscriptions?.Dispose();
        var selected = Selected = new(argument);
        subscriptions =
        [
            selected,
            GetComponent<Button>()!.OnClickAsObservable().WithoutDoubles().Subscribe(_ => selected.Value = !selected.Value),
            selected.Subscribe(isOn => GetComponent<ImprexApplier>()?.SwitchPattern(isOn ? ImprexPattern.Secondary : ImprexPattern.Primary)),
        ];
    }

    protected override void OnDestroyed() => subscriptions?.Dispose();
}
