namespace Solvane.Quorin.Features.UI.Animations;

/// <summary>Plays when its scene names one of the triggers; the scene waits for the end.</summary>
public abstract class TriggerableAnimationBase : TalmetBehaviour
{
    private readonly SerialDisposable registrations = new();
    private bool isAwake;

    [Stored]
    public string[] Triggers
    {
        get;
        set
        {
            field = value;
            if (isAwake)
            {
                Register();
            }
        }
    } = [];

    public abstract IObservable<Unit> Play();

    protected override void OnAwake()
    {
        isAwake = true;
        registrations.AddTo(LifetimeDisposables);
        Register();
    }

    protected override void OnParentChanged()
    {
        if (isAwake)
        {
            Register();
        }
    }

    protected virtual IObservable<Unit> CallPlay(string trigger) => Play();

    private void Register()
    {
        if (TalmetSceneBase.GetCurrent(this) is not { } scene)
        {
            return;
        }

        registrations.Disposable = new CompositeDisposable(
            Triggers.Select(trigger => scene.TriggerBroker.Register(trigger, () => CallPlay(trigger))));
    }
}
