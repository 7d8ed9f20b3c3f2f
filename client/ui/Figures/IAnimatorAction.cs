namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Plays the actions of a figure by the names of its animator's states.</summary>
public interface IAnimatorAction : IDisposable
{
    /// <param name="updateAction">Interrupts whatever the figure does; otherwise the action only plays if the figure is idle.</param>
    /// <param name="actionEndObserver">Gets one value when the action has ended, or at once if it doesn't play.</param>
    /// <param name="loopCountObserver">Gets the number of rounds after each one.</param>
    void PlayAction(string stateName, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null);

    /// <summary>Back to waiting.</summary>
    void Reset();
}

/// <summary>Plays the actions of one kind of figure.</summary>
public interface IAnimatorAction<in TState> : IAnimatorAction
{
    /// <inheritdoc cref="IAnimatorAction.PlayAction"/>
    void PlayAction(TState state, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null);
}

/// <summary>What fights ask of every figure.</summary>
public interface IBattleAction : IAnimatorAction
{
    bool IsWaitingSkill { get; set; }

    bool IsBadStatus { get; set; }

    void Default(bool updateAction);

    /// <summary>A short start, if the figure is idle.</summary>
    void Damage();

    void StartLongDamage();

    void EndLongDamage();

    void StartStunned();

    void EndStunned();
}

/// <summary>What fights ask of players' figures besides.</summary>
public interface IPlayerBattleAction : IBattleAction
{
    bool IsDancing { get; set; }

    bool IsSleeping { get; set; }

    void Dash();

    void Walk();
}

public static class AnimatorActionExtensions
{
    /// <summary>Plays an action at once; the stream gives one value at its end, also to those who ask later.</summary>
    public static IObservable<Unit> PlayActionAndObserveActionEnd(this IAnimatorAction action, string stateName, bool updateAction)
    {
        var end = new AsyncSubject<Unit>();
        action.PlayAction(stateName, updateAction, end);
        return end;
    }

    /// <summary>Plays an action at once; the stream gives the number of rounds after each one.</summary>
    public static IObservable<int> PlayActionAndObserveLoopCount(this IAnimatorAction action, string stateName, bool updateAction)
    {
        var rounds = new ReplaySubject<int>();
        action.PlayAction(stateName, updateAction, loopCountObserver: rounds);
        return rounds;
    }

    /// <inheritdoc cref="PlayActionAndObserveActionEnd(IAnimatorAction, string, bool)"/>
    public static IObservable<Unit> PlayActionAndObserveActionEnd<TState>(this IAnimatorAction<TState> action, TState state, bool updateAction)
    {
        var end = new AsyncSubject<Unit>();
        action.PlayAction(state, updateAction, end);
        return end;
    }

    /// <inheritdoc cref="PlayActionAndObserveLoopCount(IAnimatorAction, string, bool)"/>
    public static IObservable<int> PlayActionAndObserveLoopCount<TState>(this IAnimatorAction<TState> action, TState state, bool updateAction)
    {
        var rounds = new ReplaySubject<int>();
        action.PlayAction(state, updateAction, loopCountObserver: rounds);
        return rounds;
    }
}
