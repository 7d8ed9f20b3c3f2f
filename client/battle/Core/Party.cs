/*
 * Keeps the members of one side in a reactive list and announces their comings and goings through
 * MessageBroker. Adding, removing and detaching change the list first and then return the stream
 * of the published event, so code that awaits it finds the list already changed. RemoveMemberAsync
 * ends in RemoveMember, which disposes the member, while DetachMemberAsync leaves it undisposed.
 * IBattleSide offers the same members without the type parameter.
 */
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Data.Battle;
using Solvane.Quorin.Features.Reactive;

namespace Solvane.Quorin.Areas.Battle.Scripts;

public interface IBattleSide
{
    BattleField BattleField { get; }

    IEnumerable<BattleMember> Members { get; }

    /// <summary>Who struck the last killing blow.</summary>
    BattleMember? CurrentKiller { get; set; }
}

public static class BattleSideExtensions
{
    public static int[] GetMemberIds(this IBattleSide side) => [.. side.Members.Select(static member => member.Id)];
}

/// <summary>One side of a battle. Changes take effect at once; the streams they return let the view catch up.</summary>
public class Party<TMember> : BattleLogic, IBattleSide
    where TMember : BattleMember
{
    private readonly ReactiveCollection<TMember> members;
    private readonly Subject<Unit> wipeRequests = new();

    public Party(BattleField battleField, IEnumerable<TMember> members, int positionPatternId)
    {
        BattleField = battleField;
        PositionPatternId = positionPatternId;
        Positions = BattlePositionPatternMasterCache.ByPositionPattern[positionPatternId];
        this.members = new(members);
        Own(MessageBroker);
    }

    public BattleField BattleField { get; }

    public IReadOnlyReactiveCollection<TMember> Members => members;

    IEnumerable<BattleMember> IBattleSide.Members => members;

    public AwaitableMessageBroker MessageBroker { get; } = new();

    public int PositionPatternId { get; }

    /// <summary>Where the members stand, by their position.</summary>
    public Vector2[] Positions { get; }

    public BattleMember? CurrentKiller { get; set; }

    public IObservable<Unit> OnWipeRequestedAsObservable => wipeRequests;

    /// <summary>
    /// If two members share an id, the later one in the list wins; null if there is none.
    /// </summary>
    public TMember? FindById(int id) => members.LastOrDefault(member => member.Id == id);

    public virtual Player? FindCurrentPlayer() => members.OfType<Player>().FirstOrDefault(static player => player.IsCurrentPlayer);

    public IObservable<Unit> AddMemberAsync(TMember member)
    {
        members.Add(member);
        return MessageBroker.Publish(new AddMemberEventArgs<TMember>(member));
    }

    public IObservable<Unit> RemoveMemberAsync(int memberId)
    {
        // An unknown id changes nothing and publishes nothing, yet the caller still gets a stream
        // that completes.
        if (members.FirstOrDefault(member => member.Id == memberId) is not { } leaving)
        {
            return Observable.ReturnUnit();
        }

        leaving.RemoveTargetedEnemies();
        // The leaving member is still in the list here, so it gets this call too.
        foreach (var member in members)
        {
            member.OnBeforeRemovePartyMember(leaving);
        }

        // Done while the member is still undisposed; RemoveMember disposes it right after.
        BattleField.Visual.ReleasePooledResources(leaving);
        RemoveMember(leaving);
        return MessageBroker.Publish(new RemoveMemberEventArgs<TMember>(leaving));
    }

    /// <summary>Disposes a member without telling the view.</summary>
    public void RemoveMember(TMember member)
    {
        members.Remove(member);
        member.Dispose();
    }

    public IObservable<Unit> DetachMemberAsync(TMember member)
    {
        BattleField.Visual.ReleasePooledResources(member);
        members.Remove(member);
        return MessageBroker.Publish(new DetachMemberEventArgs<TMember>(member));
    }

    /// <summary>
    /// Walks a copy, since RemoveMember takes entries out of the list during the loop. No event is
    /// published.
    /// </summary>
    public void Clear() => Array.ForEach([.. members], RemoveMember);

    /// <summary>
    /// Deferred: the members are read, and their wave start called, on subscription and not on the
    /// call.
    /// </summary>
    public IObservable<Unit> OnWaveStart() => Observable.Defer(() => Observable.WhenAll(members.Select(static member => member.OnWaveStart()).ToArray()));

    /// <summary>Asks the view, once, to sweep the party off the field.</summary>
    public void RequestWipe()
    {
        wipeRequests.OnNext(Unit.Default);
        // Completing the subject makes a second call do nothing.
        wipeRequests.OnCompleted();
    }

    protected override void Dispose(bool disposing)
    {
        base.Dispose(disposing);
        // Disposes directly, as RemoveMember would change the list under the loop.
        foreach (var member in members)
        {
            member.Dispose();
        }

        members.Clear();
    }
}

/// <summary>A model together with the user who acts on it.</summary>
public sealed record PlayerOperatable<T>(CurrentPlayer Player, T Model);
