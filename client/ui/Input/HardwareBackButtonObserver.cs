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

    /// <summary>Leads back at each press, until the result is disposed.</summary>
    public static IDisposable EnableSceneBackBehavior() => OnBackButtonPressed().Subscribe(static _ => GoBack(GlobalBackType.HardwareBackButton));

    /// <summary>The one way back, whatever the player does to take it. One that fails leaves the next open.</summary>
    public static void GoBack(GlobalBackType backType) => Observable.Defer(() => GoBackAsync(backType)).Subscribe(static _ => { }, static error => Logger.Exception(error));

    /// <summary>Answers the message that the player reads, closes what is open above the present scene, or asks the scene to go back.</summary>
    public static IObservable<Unit> GoBackAsync(GlobalBackType backType)
    {
        if (SolvaneNavigationService.Current?.Messages.Box.Value is { } message)
        {
            return message.GlobalBack(backType);
        }

        if (NavigationService.Current.CurrentScene.Value is not SolvaneSceneBase { IsAlive: true, CanGlobalBack: true } scene || ClosesOnBack.CloseTop(scene))
        {
            return Observable.ReturnUnit();
        }

        return scene.GlobalBack(backType);
    }
}
