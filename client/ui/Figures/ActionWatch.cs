namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>
/// Waits until a state is entered and left again, and counts its rounds. Other states may come first, but not many:
/// then the state won't come, and the wait is over.
/// </summary>
internal sealed class ActionWatch : IDisposable
{
    private const int MostStates = 3;

    private readonly StateWatch watch;
    private readonly string stateName;
    private readonly Action finish;
    private readonly IObserver<int>? rounds;
    private int stateCount;
    private int pathHash;
    private int round;
    private bool isOver;

    public ActionWatch(StateWatch watch, string stateName, Action finish, IObserver<int>? rounds)
    {
        (this.watch, this.stateName, this.finish, this.rounds) = (watch, stateName, finish, rounds);
        watch.Entered += Enter;
        watch.Updated += Update;
        watch.Exited += Exit;
    }

    /// <summary>Ends the wait at once.</summary>
    public void Dispose()
    {
        if (isOver)
        {
            return;
        }

        isOver = true;
        watch.Entered -= Enter;
        watch.Updated -= Update;
        watch.Exited -= Exit;
        rounds?.OnCompleted();
        finish();
    }

    private void Enter(Animator animator, StateInfo state, int layer)
    {
        if (pathHash != 0)
        {
            return;
        }

        stateCount++;
        if (state.IsName(stateName))
        {
            pathHash = state.FullPathHash;
        }
        else if (stateCount == MostStates)
        {
            Dispose();
        }
    }

    private void Update(Animator animator, StateInfo state, int layer)
    {
        if (state.FullPathHash == pathHash && (int)state.NormalizedTime is var count && count > round)
        {
            round = count;
            rounds?.OnNext(round);
        }
    }

    private void Exit(Animator animator, StateInfo state, int layer)
    {
        if (pathHash != 0 && state.FullPathHash == pathHash)
        {
            Dispose();
        }
    }
}
