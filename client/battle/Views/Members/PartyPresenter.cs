/*
 * Keeps the views of one party in step with its model. InitializeAsync clears away the former
 * party, listens to the new one's broker and builds a view for each member. A view enters the
 * collection only when its own initialization is done, whether it came with the party or by a
 * later add event. Remove and detach events both take it out through Release, but only removal
 * destroys it.
 */
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>One side of a battle: a view for each of its members, for as long as that belongs to it.</summary>
public abstract class PartyPresenter<TMember> : TalmetBehaviour
    where TMember : BattleMember
{
    /// <summary>
    /// Drawing order is BaseOrder + FirstOrder + position * OrderStep: with the default FirstOrder,
    /// position 3 gets 2000 + 50 + 150 = 2200, and neighbours stay 50 apart.
    /// </summary>
    private const int BaseOrder = 2000;
    private const int OrderStep = 50;

    /// <summary>
    /// Kept for members who join later, since their add event brings no camera.
    /// </summary>
    private Camera fieldCamera = null!;

    public Party<TMember> Model { get; private set; } = null!;

    /// <summary>In the order in which they became ready.</summary>
    public IReadOnlyReactiveCollection<BattleMemberPresenter<TMember>> MemberPresenters => InternalMemberPresenters;

    protected ReactiveCollection<BattleMemberPresenter<TMember>> InternalMemberPresenters { get; } = [];

    /// <summary>Emptied when the view gets another party.</summary>
    protected CompositeDisposable ModelDependentDisposables => field ??= new CompositeDisposable().AddTo(LifetimeDisposables);

    protected virtual int FirstOrder => 50;

    /// <summary>Lets go of the party shown so far, and builds the members of this one.</summary>
    public IObservable<Unit> InitializeAsync(Party<TMember> model, Camera fieldCamera, IBattleFieldPresenter fieldPresenter)
    {
        this.fieldCamera = fieldCamera;
        // Null on the first call, in spite of its type.
        Model?.Clear();
        InternalMemberPresenters.Clear();
        // The list is fixed before anything is destroyed. Children that carry an EffectController
        // are left in place.
        foreach (var child in SceneObject.Children().Where(static child => child.GetComponent<EffectController>() is null).ToList())
        {
            Destroy(child);
        }

        // Clear, unlike Dispose, leaves the container fit for the registrations below. Without it
        // the old broker would still reach this view.
        ModelDependentDisposables.Clear();
        Model = model;
        var broker = model.MessageBroker;
        broker.Register<AddMemberEventArgs<TMember>>(added => InstantiateMemberAsync(added.Member, fieldPresenter)).AddTo(ModelDependentDisposables);
        broker.Register<RemoveMemberEventArgs<TMember>>(removed => Release(removed.Member, destroy: true)).AddTo(ModelDependentDisposables);
        broker.Register<DetachMemberEventArgs<TMember>>(detached => Release(detached.Member, destroy: false)).AddTo(ModelDependentDisposables);
        return InstantiateMembersAsync(fieldPresenter);
    }

    /// <summary>The members appear together, once all are ready.</summary>
    protected virtual IObservable<Unit> InstantiateMembersAsync(IBattleFieldPresenter fieldPresenter) =>
        Observable.WhenAll(Model.Members.Select(member => InstantiateMemberAsync(member, fieldPresenter)).ToList()).Do(_ =>
        {
            foreach (var member in Model.Members)
            {
                member.IsVisible.Value = true;
            }
        });

    /// <summary>
    /// The place is set before initialization, because Begin shifts the view from there by the
    /// offset of the figure's root.
    /// </summary>
    protected IObservable<Unit> InstantiateMemberAsync(TMember member, IBattleFieldPresenter fieldPresenter)
    {
        var view = InstantiateMemberCore(member);
        view.SetLocalPositionAndApplyMisc(Model.Positions[member.Position] * new Vector2(BattleFieldPresenterBase.MemberHorizontalPositionAdjuestRatio(), 1), member);
        return view.InitializeAsync(member, fieldCamera, BaseOrder + FirstOrder + (member.Position * OrderStep), fieldPresenter)
            .Do(_ => InternalMemberPresenters.Add(view));
    }

    protected abstract BattleMemberPresenter<TMember> InstantiateMemberCore(TMember member);

    /// <summary>
    /// Called after removal as well as detachment, so the view may already be disposed.
    /// </summary>
    protected virtual void OnMemberDetached(BattleMemberPresenter<TMember> memberView)
    {
    }

    /// <summary>
    /// Finds only views that are ready. A member without one changes nothing, and the event still
    /// completes.
    /// </summary>
    private IObservable<Unit> Release(TMember member, bool destroy)
    {
        if (InternalMemberPresenters.FirstOrDefault(view => view.Id == member.Id) is { } view)
        {
            // Listeners are told while the view is still in the collection.
            Model.BattleField.OnBeforeRemoveBattleMember.OnNext(member.Id);
            if (destroy)
            {
                view.Dispose();
                Destroy(view.Alive()?.SceneObject);
            }

            InternalMemberPresenters.Remove(view);
            OnMemberDetached(view);
        }

        return Observable.ReturnUnit();
    }
}
