using System.Collections;
using Solvane.Quorin.Areas.Quest.Components;
using Solvane.Quorin.Areas.Quest.Components.AreaMap;
using Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;
using Solvane.Quorin.Areas.Quest.Scripts.AreaMap;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Quest.Presenters.AreaMap;

/// <summary>The player's own figure, which walks from symbol to symbol.</summary>
public sealed class AreaMapAvatarController : TalmetBehaviour
{
    public const string AvatarInstanceKey = "AreaMap.AvatarFigure";

    private readonly List<RaycastResult> hits = [];

    /// <summary>In units a second.</summary>
    [Stored]
    private float avatarMoveSpeed = 1;

    /// <summary>Each frame, when it fades for a jump.</summary>
    [Stored]
    private float avatarAmountOfChangeAlpha = 0.2f;

    [Stored]
    private float avatarScale = 0.4f;

    private AreaMapLogic logic = null!;
    private AreaMapField map = null!;
    private AvatarFigure? figure;
    private AvatarActionState? action;
    private Routine? selectionWalk;

    public SpineFigureInputReceiver? InputReceiver { get; private set; }

    /// <summary>Where it stands, or stood before it began to walk.</summary>
    public SymbolObject? Symbol { get; private set; }

    private float Alpha
    {
        get => figure!.ColorSetter!.color.A;
        set => figure!.ColorSetter!.color = figure.ColorSetter.color with { A = value };
    }

    public void Initialize(AreaMapLogic logic, AreaMapField areaMapField)
    {
        (this.logic, map) = (logic, areaMapField);
        logic.OnNavigatedQuestSelection().Subscribe(_ =>
        {
            selectionWalk?.Stop();
            selectionWalk = StartRoutine(SymbolSelectionAvatarMove());
        }).AddTo(LifetimeDisposables);
    }

    public IEnumerator Build()
    {
        var lent = AvatarFactory.Instance.CreateAvatar(AvatarInstanceKey, stencilMaskEnable: false).ToWait();
        yield return lent;
        figure = lent.Result;
        figure.SetScale(avatarScale);
        figure.SetFlip(true);
        figure.SetLayer(Layer.Field);
        InputReceiver = figure.GetOrAddComponent<SpineFigureInputReceiver>();
        InputReceiver.OnGestureUpAsObservable().Select(static gesture => gesture.pointerEventData).Where(MapTap.HasStayed).Subscribe(OpenSymbolAt).AddTo(InputReceiver);

        var user = logic.GetCurrentUserModel();
        yield return figure.UpdateAllSlots(user.AvatarInfo, user.DeckManager.GetCurrentDeck().Job.JobId, isHighResolution: false).OrNothing().ToWait();
        PlacementAvatarToLastPlaceRecord();
        yield return CameraFocusAvatar(immediate: true);
    }

    public IEnumerator ReleaseAvatar()
    {
        selectionWalk?.Stop();
        Destroy(InputReceiver);
        (figure, action, InputReceiver, Symbol) = (null, null, null, null);
        yield return AvatarFactory.Instance.CollectToPool(AvatarInstanceKey).ToWait();
    }

    public void PlacementAvatarToLastPlaceRecord()
    {
        selectionWalk?.Stop();
        StandOn(map.FindSymbol(logic.GroupId.Value));
    }

    /// <summary>Keeps it out of sight until it walks in.</summary>
    public void Hide()
    {
        if (figure is not null)
        {
            Alpha = 0;
        }
    }

    public IEnumerator CameraFocusAvatar(bool immediate)
    {
        if (figure is not null && Symbol is not null)
        {
            yield return map.AreaMapCamera.MoveTo(figure.Transform.Position, Symbol.Section, immediate, force: true).ToWait();
        }
    }

    /// <summary>Walks in from the beginning of a route.</summary>
    public IEnumerator MoveAvatarOnSectionFirstSymbolRoute(RouteGroupObject routeGroup, SymbolObject to)
    {
        var way = StepsOf(routeGroup).ToArray();
        Alpha = 1;
        figure!.Transform.Position = way.Length > 0 ? way[0].Position : to.Transform.Position;
        yield return Walk(way, to, reverse: false);
    }

    /// <summary>Without a route between the two it is simply there.</summary>
    public IEnumerator MoveAvatarSymbolToSymbol(SymbolObject from, SymbolObject to)
    {
        if (Array.Find(map.Routes, route => route.OtherEnd(from.GroupId) == to.GroupId) is not { } route)
        {
            StandOn(to);
            yield break;
        }

        var reverse = to.SymbolNo < from.SymbolNo;
        yield return Walk(reverse ? StepsOf(route).Reverse() : StepsOf(route), to, reverse);
    }

    private static IEnumerable<RouteMoveParam> StepsOf(RouteGroupObject route) =>
        from piece in route.RouteObjects where piece.MovePathTarget select new RouteMoveParam(piece.Transform.Position, piece.SortingOrder + 1, piece.ImediateMove);

    /// <summary>The symbol below the finger, else the one on which it stands.</summary>
    private void OpenSymbolAt(PointerEventData pointer)
    {
        // A finger that still lies there is lifted when the screen closes.
        if (EventSystem.Current is not { } events)
        {
            return;
        }

        events.RaycastAll(pointer, hits);
        var below = hits.Select(static hit => hit.SceneObject!.GetComponent<ColliderReferenceObject>()?.Get<SymbolObject>()).OfType<SymbolObject>().FirstOrDefault();
        (below ?? map.FindSymbol(logic.GroupId.Value))?.OpenQuestSelection();
    }

    /// <summary>Of a longer way only the last route is walked.</summary>
    private IEnumerator SymbolSelectionAvatarMove()
    {
        if (figure is null || map.FindSymbol(logic.GroupId.Value) is not { } to)
        {
            yield break;
        }

        var from = map.FindSymbol(logic.PrevGroupId) ?? to;
        var start = map.Routes.Select(route => map.FindSymbol(route.OtherEnd(to.GroupId))).OfType<SymbolObject>().Where(symbol => Distance(symbol) <= Distance(to)).MinBy(Distance);
        if (start != from)
        {
            StandOn(start ?? to);
        }

        if (start is not null)
        {
            yield return MoveAvatarSymbolToSymbol(start, to);
        }

        int Distance(SymbolObject symbol) => Math.Abs(symbol.SymbolNo - from.SymbolNo);
    }

    /// <summary>A step that says so is jumped from, towards the higher symbol, whichever way the figure goes.</summary>
    private IEnumerator Walk(IEnumerable<RouteMoveParam> steps, SymbolObject to, bool reverse)
    {
        RouteMoveParam[] way = [.. steps, new(to.Transform.Position, to.SortingOrder + 1, false)];
        SetAvatarAction(AvatarActionState.Run);
        foreach (var (index, step) in way.Index())
        {
            figure!.SortingOrder = step.SortingOrder + 1;
            yield return (reverse ? step.Immediate : index > 0 && way[index - 1].Immediate) ? JumpTo(step.Position) : WalkTo(step.Position);
        }

        StandOn(to);
    }

    private IEnumerator WalkTo(Vector3 target)
    {
        var place = figure!.Transform;
        if (target.X != place.Position.X)
        {
            figure.SetFlip(target.X < place.Position.X);
        }

        while (Vector3.Distance(place.Position, target) > avatarMoveSpeed * Time.DeltaTime)
        {
            place.Position += Vector3.Normalize(target - place.Position) * avatarMoveSpeed * Time.DeltaTime;
            yield return null;
        }

        place.Position = target;
    }

    private IEnumerator JumpTo(Vector3 target)
    {
        while ((Alpha = Math.Max(0, Alpha - avatarAmountOfChangeAlpha)) > 0)
        {
            yield return null;
        }

        figure!.Transform.Position = target;
        do
        {
            yield return null;
        }
        while ((Alpha = Math.Min(1, Alpha + avatarAmountOfChangeAlpha)) < 1);
    }

    private void StandOn(SymbolObject? symbol)
    {
        if (figure is null || symbol is null)
        {
            return;
        }

        figure.Transform.SetParent(map.AvatarRoot.Transform);
        (figure.SortingOrder, figure.Transform.Position, Alpha, Symbol) = (symbol.SortingOrder + 1, symbol.Transform.Position, 1, symbol);
        SetAvatarAction(AvatarActionState.Wait);
    }

    private void SetAvatarAction(AvatarActionState state)
    {
        if (state != action)
        {
            action = state;
            figure!.AvatarAction.PlayAction(state, updateAction: true);
        }
    }

    private readonly record struct RouteMoveParam(Vector3 Position, int SortingOrder, bool Immediate);
}
