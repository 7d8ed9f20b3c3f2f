/*
 * Turns the life of a damage link into two signals: OnAfterAdd raises the play request, and
 * Dispose raises the stop request. DamageLinkLineEffect.SubscribeRequest listens to both to show a
 * line and take it away.
 */
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Scripts.Effect;

/// <summary>Shares a member's damage with another one. It asks for a line between them for as long as it lasts.</summary>
public sealed class DamageLinkChild(StatusEffect statusEffect, DamageLinkBuffFeatureResponse response)
    : StatusEffectFeature(statusEffect, response), IStatusEffectUniqueEffectRequest
{
    /// <summary>
    /// An AsyncSubject keeps its value after completion, so whoever subscribes after the link was
    /// added still gets the request.
    /// </summary>
    private readonly AsyncSubject<object> requestPlay = new();
    private readonly AsyncSubject<object> requestStop = new();

    public int ParentMemberId { get; } = response.LinkParentMember;

    public int TargetMemberId => StatusEffect.Target.Id;

    public IObservable<object> OnRequestedPlay() => requestPlay;

    public IObservable<object> OnRequestedStop() => requestStop;

    public override void OnAfterAdd() => Raise(requestPlay);

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            Raise(requestStop);
        }

        base.Dispose(disposing);
    }

    private void Raise(AsyncSubject<object> request)
    {
        request.OnNext(this);
        // Completion is what releases the value; OnNext alone would reach no subscriber.
        request.OnCompleted();
    }
}
