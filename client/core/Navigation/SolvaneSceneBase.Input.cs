namespace Solvane.Quorin.Core.Scene;

public abstract partial class SolvaneSceneBase
{
    private static readonly ReactiveProperty<bool> IsUndisturbed = new(true);
    private static readonly InheritableCanUserInputValue GlobalInput = new(IsUndisturbed, true);

    /// <summary>False while a navigation or a message on its way has shut the input gates of all scenes.</summary>
    public static bool IsUserInputEnabled => GlobalInput.Value;

    /// <summary>Whether the way back is open, by the device's back key for example.</summary>
    public bool CanGlobalBack => IsBackOpen && CanUserInput.Value && CanGlobalBackCore();

    internal static bool IsHeldByNavigation { get; private set; }

    internal bool TakesInput => CanUserInput.Value;

    /// <summary>Whether any scene lets the player back. Lessons keep them where they are.</summary>
    protected static bool IsBackOpen { get; set; } = true;

    /// <summary>The scene's input gate. It is also shut while a navigation has shut those of all scenes.</summary>
    protected IReactiveProperty<bool> CanUserInput { get; }

    protected IReadOnlyReactiveProperty<bool> CanUserInputGlobal => GlobalInput;

    /// <summary>Whether the scene takes input though the gates of all scenes are shut.</summary>
    protected virtual bool HasOwnInput => false;

    /// <summary>Shuts the input gates of all scenes.</summary>
    public static void DisableUserInput() => GlobalInput.Value = false;

    /// <summary>Opens them. A navigation that is under way keeps them shut until its end.</summary>
    public static void EnableUserInput() => GlobalInput.Value = !IsHeldByNavigation;

    /// <summary>Shuts the gates for a navigation, or opens them after it.</summary>
    internal static void HoldUserInput(bool isHeld)
    {
        (IsHeldByNavigation, GlobalInput.Value) = (isHeld, !isHeld);
        if (isHeld)
        {
            TakeKeys();
        }
    }

    /// <summary>Shuts the gates while a message is on its way: whoever taps then means something that is about to be covered.</summary>
    internal static void ExpectMessage(bool isComing)
    {
        IsUndisturbed.Value = !isComing;
        if (isComing)
        {
            TakeKeys();
        }
    }

    /// <summary>A field that is about to be covered would go on taking what is typed, and Enter would end it and answer what lies above.</summary>
    internal static void TakeKeys() => EventSystem.Current?.Select(null);

    /// <summary>The player wishes to go back. Unless a scene does more, only its presenters hear of it.</summary>
    public virtual IObservable<Unit> GlobalBack(GlobalBackType backType) => SceneShared.TriggerBroker.Publish(GlobalBackInvoked);

    /// <summary>The scene takes no input until the action has ended.</summary>
    protected void BindClick(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(CanUserInput, action).AddTo(LifetimeDisposables);

    protected virtual bool CanGlobalBackCore() => true;
}
