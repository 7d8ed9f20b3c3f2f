using Solvane.Quorin.Areas.GuildBattleTournament.Scenes;
using Solvane.Quorin.Areas.GuildBattleTournament.Scripts;

namespace Solvane.Quorin.Features.Tournament.Logics;

public enum TournamentBranchWinnerSide
{
    /// <summary>The match isn't decided yet.</summary>
    None = 0,
    Left = 1,
    Right = 2,
}

/// <summary>A place in a bracket.</summary>
public interface ITournamentBranchRoot<out T>
{
    /// <summary>Who has it; none while that isn't decided.</summary>
    T? Value { get; }
}

/// <summary>A bracket from its last match.</summary>
public sealed class TournamentTree<T>(ITournamentBranchRoot<T>? root)
{
    public readonly ITournamentBranchRoot<T>? Root = root;
}

/// <summary>A match. Whoever wins it takes its place in the next.</summary>
public sealed class TournamentBranch<T>(ITournamentBranchRoot<T>? left, ITournamentBranchRoot<T>? right, TournamentBranchWinnerSide winnerSide) : ITournamentBranchRoot<T>
{
    public TournamentBranch()
        : this(null, null, TournamentBranchWinnerSide.None)
    {
    }

    public ITournamentBranchRoot<T>? Left => left;

    public ITournamentBranchRoot<T>? Right => right;

    public TournamentBranchWinnerSide WinnerSide => winnerSide;

    public T? Winner => ValueOf(winnerSide, left, right);

    public T? Loser => ValueOf(winnerSide, right, left);

    public T? Value => Winner;

    private static T? ValueOf(TournamentBranchWinnerSide side, ITournamentBranchRoot<T>? ifLeft, ITournamentBranchRoot<T>? ifRight) => side switch
    {
        TournamentBranchWinnerSide.Left when ifLeft is not null => ifLeft.Value,
        TournamentBranchWinnerSide.Right when ifRight is not null => ifRight.Value,
        _ => default,
    };
}

/// <summary>Who enters a bracket, or a place that somebody will get.</summary>
public sealed class TournamentEntrant<T> : ITournamentBranchRoot<T>
{
    private readonly Subject<Unit> _selectedOwnGuild = new();

    public TournamentEntrant() => IsPendingEntrant = true;

    public TournamentEntrant(T? value) => Value = value;

    public T? Value { get; }

    public bool IsPendingEntrant { get; }

    public static TournamentEntrant<T> GetPendingEntrant() => new();

    /// <summary>Shows the decks of a guild.</summary>
    public IObservable<Unit> ShowDetailAsync() => !IsPendingEntrant && Value is TournamentGuild guild
        ? NavigationService.Current.NavigateAsync(new GuildMembersDeckPopupSceneArgs(guild.GuildId, guild.Name, guild.BattleStartTime), SceneStackOperation.Push)
        : Observable.ReturnUnit();

    public void SelectOwnGuild() => _selectedOwnGuild.OnNext(Unit.Default);

    public IObservable<Unit> SelectedOwnGuildAsObservable() => _selectedOwnGuild;
}
