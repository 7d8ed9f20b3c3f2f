namespace Solvane.Quorin.Features.Input;

/// <summary>Lets the device's back key, here Escape or the back button of a mouse, lead back from the present scene.</summary>
public static class HardwareBackButtonObserver
{
    private const int MouseBackButton = 3;

    private static readonly Logger Logger = new(nameof(HardwareBackButtonObserver));

    private static readonly IObservable<Unit> Presses = Observable.EveryUpdate().Where(static _ => Engine.Input.WasPressed(Key.Escape)).ToUnit()
        .Merge(Observable.EveryChange(static () => Engine.Input.IsMouseButtonHeld(MouseBackButton)).Where(static isHeld => isHeld).ToUnit())
        .Publish().RefCount();

    /// <summary>Gives a value each time the key goes down.</summary>
    public static IObservable<Unit> OnBackButtonPressed() => Presses.Do(static _ => Logger.Debug("BackButton Pressed"));

    /// <summary>
    /// At each press, answers the message that the player reads, closes what is open above the present scene or asks the scene to go
    /// back, until the result is disposed.
    /// </summary>
    public static IDisposable EnableSceneBackBehavior() => Presses.Subscribe(static _ =>
    {
        if (SolvaneNavigationService.Current?.Messages.Box.Value is { } message)
        {
            message.GlobalBack(GlobalBackType.HardwareBackButton).Subscribe();
        }
        else if (NavigationService.Current.CurrentScene.Value is SolvaneSceneBase { IsAlive: true, CanGlobalBack: true } scene)
        {
            Logger.Debug("BackButton Pressed");
            if (!ClosesOnBack.CloseTop(scene))
            {
                scene.GlobalBack(GlobalBackType.HardwareBackButton).Subscribe();
            }
        }
    });
}
