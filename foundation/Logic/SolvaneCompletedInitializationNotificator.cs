namespace Solvane.Quorin.Core.Logic;

public interface ICompletedInitializationNotificator
{
    void NotifyCompletedInitialization();

    IObservable<Unit> WaitInitializationAsync();
}

/// <summary>Tells views when a model has finished initialising, also those that ask later.</summary>
public class SolvaneCompletedInitializationNotificator : ICompletedInitializationNotificator
{
    private readonly AsyncSubject<Unit> initialized = new();

    public void NotifyCompletedInitialization()
    {
        initialized.OnNext(Unit.Default);
        initialized.OnCompleted();
    }

    public virtual IObservable<Unit> WaitInitializationAsync() => initialized;
}
