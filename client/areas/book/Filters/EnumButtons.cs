namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBookSortSetting;

public interface IEnumButtonElement
{
    void ParentInitialize(EnumButtons parent);
}

/// <summary>The switch for one member of an enumeration.</summary>
public sealed class EnumButton(long value, string name, bool isChecked) : DisposableLogicBase, IEnumButtonElement
{
    private readonly ReactiveProperty<bool> check = new(isChecked);
    private readonly ReactiveProperty<bool> active = new(true);
    private EnumButtons? parent;

    public long Value => value;

    public string Name => name;

    public IReadOnlyReactiveProperty<bool> IsChecked => check;

    /// <summary>Whether the player may switch it.</summary>
    public IReadOnlyReactiveProperty<bool> IsActive => active;

    /// <summary>The last checked one of its set stays checked, unless all may be off.</summary>
    public void UpdateCheck(bool isCheck)
    {
        if (!isCheck && parent is { EnableAllOff: false } && parent.GetResult() is [var only] && only == Value)
        {
            return;
        }

        check.Value = isCheck;
        parent?.OnSwitchChecked.OnNext(Unit.Default);
    }

    public void UpdateIsActive(bool isActive) => active.Value = isActive;

    void IEnumButtonElement.ParentInitialize(EnumButtons parent) => this.parent = parent;
}

/// <summary>The switches of one filter.</summary>
public sealed class EnumButtons : DisposableLogicBase
{
    public EnumButtons(EnumButton[] buttons, bool enableAllOff)
    {
        EnableAllOff = enableAllOff;
        Reset(buttons);
        OnSwitchChecked.Subscribe(_ => LockTheLast()).AddTo(LifetimeDisposables);
    }

    public bool EnableAllOff { get; }

    public ReactiveCollection<EnumButton> Buttons { get; } = [];

    public Subject<Unit> OnSwitchChecked { get; } = new();

    public void Reset(EnumButton[] buttons)
    {
        foreach (IEnumButtonElement button in buttons)
        {
            button.ParentInitialize(this);
        }

        Buttons.ReplaceAll(buttons);
    }

    /// <summary>The values of the checked ones.</summary>
    public long[] GetResult() => [.. Buttons.Where(static button => button.IsChecked.Value).Select(static button => button.Value)];

    private void LockTheLast()
    {
        var isLast = GetResult().Length == 1;
        foreach (var button in Buttons)
        {
            button.UpdateIsActive(!isLast || !button.IsChecked.Value);
        }
    }
}

public static class EnumButtonExtensions
{
    public static EnumButtons ToParentInitialize(this EnumButton[] buttons, bool enableAllOff) => new(buttons, enableAllOff);

    /// <summary>Offers each flag of a filter, checked where the filter has it.</summary>
    public static void Offer<T>(this EnumButtons buttons, T filter)
        where T : struct, Enum =>
        buttons.Reset([.. Enum.GetValues<T>().Where(static flag => int.IsPow2(flag.AsInt())).Select(flag => new EnumButton(flag.AsInt(), flag.ToLabelName(), filter.HasFlag(flag)))]);

    /// <summary>The filter that the checked ones make up.</summary>
    public static T GetFilter<T>(this EnumButtons buttons)
        where T : struct, Enum => (T)Enum.ToObject(typeof(T), buttons.GetResult().Aggregate(0L, static (all, flag) => all | flag));
}
