/*
 * Draws one step of a route and then brings in the symbols and treasures tied to it. SetEditData
 * shows the step or leaves it inactive. BuildDependent must run before PlayUnlockEffect, as it
 * finds the tied objects by their ids.
 */
using System.Collections;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>One step of a route. Symbols and treasures may appear with it.</summary>
public sealed class RouteObject : PlacedMapObject<RouteEditData>
{
    [Stored]
    private EffectController routeEffect = null!;

    private SymbolObject[] symbolDependents = [];
    private TreasureObject[] treasureBoxDependents = [];
    private State currentState = State.None;

    /// <summary>
    /// The numbers are handed to the effect by SetAnimation, so they must agree with what it knows.
    /// </summary>
    public enum State
    {
        None = -1,
        Appear = 1,
        Unlocked = 2,
    }

    public int SortingOrder => Order;

    public bool ImediateMove => Record.immediate;

    public bool MovePathTarget => Record.movePathTarget;

    public IObservable<Unit> SetEditData(RouteEditData record, bool unlocked)
    {
        Take(record);
        SetAnimation(unlocked ? State.Unlocked : State.None);
        return Observable.ReturnUnit();
    }

    public override void ApplySortingOrder() => routeEffect.SortingOrderOffset = Order;

    public void SetAnimation(State state)
    {
        currentState = state;
        // An invisible step stays inactive in every state, but PlayUnlockEffect still unlocks what
        // is tied to it.
        SceneObject.SetActive(state != State.None && !Record.invisibe);
        if (SceneObject.ActiveSelf)
        {
            routeEffect.Play();
            routeEffect.Restart((int)state);
        }
    }

    public override void BuildDependent(List<MapObjectBase> mapObjects)
    {
        // Each symbol and treasure in the list must have its object id by now, or reading the
        // value throws.
        symbolDependents = [.. mapObjects.OfType<SymbolObject>().Where(item => Record.symbolDependentIds.Contains(item.ObjectId!.Value))];
        treasureBoxDependents = [.. mapObjects.OfType<TreasureObject>().Where(item => Record.treasureBoxDependentIds.Contains(item.ObjectId!.Value))];
    }

    public IEnumerator PlayUnlockEffect()
    {
        if (currentState == State.Unlocked)
        {
            yield break;
        }

        if (!Record.invisibe)
        {
            SetAnimation(State.Appear);
            SolvaneAudioPlayer.SE.Play("SE_0103");
            yield return routeEffect.EndAsync().ToWait();
        }

        // The symbols all start at once. The treasures below are waited for in turn, since each
        // may move the camera to itself.
        foreach (var symbol in symbolDependents.Where(symbol => Logic.IsJustUnlocked(symbol.GroupId)))
        {
            symbol.PlayUnlockEffect();
        }

        foreach (var treasure in treasureBoxDependents.Where(static treasure => treasure.IsJustUnlocked))
        {
            yield return treasure.PlayTreasureBoxUnlockEffect();
        }
    }

    protected override void Rename() => Name = $"{Transform.SiblingIndex + 1}";
}
