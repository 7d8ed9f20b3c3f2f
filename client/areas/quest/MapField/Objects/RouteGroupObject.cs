/*
 * Holds the steps of one route and decides for them all whether the route is hidden, about to
 * appear or open. SetEditData finds the state from the quest group or treasure at the far end,
 * then builds the steps from the route pool. Only an Unlocked route shows its steps at once; one
 * in Appear stays unseen until PlayUnlockEffect is run, which plays them one after another.
 */
using System.Collections;
using Solvane.Quorin.Areas.Quest.Scripts;
using Solvane.Quorin.Data.Quest;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>A way across the map. It is open as soon as what it leads to is.</summary>
public sealed class RouteGroupObject : AreaMapObject
{
    private RouteGroupEditData record = new();
    private State state = State.Hide;

    public enum State
    {
        Hide = -1,

        /// <summary>It has only just opened, and waits to be drawn.</summary>
        Appear = 1,
        Unlocked = 2,
    }

    public int Priority => record.priority;

    public RouteType RouteType => record.routeType;

    public RouteDestinationType DestinationType => record.destinationType;

    public int? FromGroupId => record.fromGroupId;

    public int? ToGroupId => record.toGroupId;

    public int? SectionNo { get; private set; }

    public RouteObject[] RouteObjects => Collect<RouteObject>();

    public bool RouteAppeared => state == State.Appear;

    public IObservable<Unit> SetEditData(RouteGroupEditData editData, int? sectionNo)
    {
        (record, SectionNo) = (editData, sectionNo);
        SetObjectId(record.objectId);
        // Needs the record and the section from above, and must come before the steps are built,
        // as they are told the result.
        state = FindState();
        Name = RouteType == RouteType.Default ? $"Route: [{FromGroupId} - {ToGroupId}]" : $"Route: [{RouteType}]";
        return Pools.Route.BuildAsync(SceneObject, record.routeEditData, (piece, data) => piece.SetEditData(data, state == State.Unlocked));
    }

    /// <summary>
    /// The group draws nothing itself, so the base goes straight to its steps.
    /// </summary>
    public void SetOrderBase(int value) => Array.ForEach(RouteObjects, piece => piece.SetOrderBase(value));

    /// <summary>The symbol at its other end. None if it doesn't touch this one.</summary>
    public int? OtherEnd(int? groupId) =>
        RouteType != RouteType.Default || DestinationType != RouteDestinationType.Symbol ? null : FromGroupId == groupId ? ToGroupId : ToGroupId == groupId ? FromGroupId : null;

    /// <summary>Draws it step by step.</summary>
    public IEnumerator PlayUnlockEffect() => RouteObjects.Select(static piece => piece.PlayUnlockEffect()).GetEnumerator();

    public RouteGroupEditData ToEditData() => record with { routeEditData = Array.ConvertAll(RouteObjects, static piece => piece.ToEditData()) };

    public override void CacheOrDelete()
    {
        // The steps go back to their pool before the group that holds them.
        Array.ForEach(RouteObjects, static piece => piece.CacheOrDelete());
        record = new();
        base.CacheOrDelete();
    }

    /// <summary>
    /// Without a section even an AlwaysShow route is hidden. The route types are tested before the
    /// two ends, so the ends only matter for the remaining types. For ToNext, if the last section
    /// is 5, a route in section 3 looks at the first group of section 4, and one in section 5 looks
    /// at the next chapter.
    /// </summary>
    private State FindState() => SectionNo is not { } section ? State.Hide : record switch
    {
        { routeType: RouteType.AlwaysShow } => State.Unlocked,
        { routeType: RouteType.FromPrev } => StateOf(Logic.GetSectionFirstGroup(section)),
        { routeType: RouteType.ToNext } => StateOf(section == Logic.GetSectionNo().Max() ? FindNextChapter() : Logic.GetSectionFirstGroup(section + 1)),
        { fromGroupId: not null, toGroupId: { } id, destinationType: RouteDestinationType.Symbol } => StateOf(MainQuestMasterCache.ByGroupId.GetValueOrDefault(id)),
        { fromGroupId: not null, toGroupId: { } id } => Logic.GetUnlockedTreasures().Contains(id) ? State.Appear
            : Logic.GetTreasureStatus(id) is { State: not UserMainQuestAreaMapTreasureStatus.Locked } ? State.Unlocked
            : State.Hide,
        _ => State.Hide,
    };

    /// <summary>
    /// Takes the group with the lowest symbol number in the following chapter of the same world.
    /// Null if there is no such chapter, which StateOf turns into Hide.
    /// </summary>
    private MainQuestGroup? FindNextChapter()
    {
        var here = Logic.Groups.First();
        return MainQuestMasterCache.ByWorldId[here.WorldId].Where(group => group.ChapterNo == here.ChapterNo + 1).MinBy(static group => group.SymbolNo);
    }

    /// <summary>
    /// What has only just opened is tested first, as its quest state may already be above Lock and
    /// the route would then show without being drawn.
    /// </summary>
    private State StateOf(MainQuestGroup? target) => target is null ? State.Hide
        : Logic.IsJustUnlocked(target.GroupId) || Logic.IsAreaJustUnlocked(target.AreaId) ? State.Appear
        : Logic.GetSymbolState(target.GroupId) > QuestState.Lock ? State.Unlocked
        : State.Hide;
}
