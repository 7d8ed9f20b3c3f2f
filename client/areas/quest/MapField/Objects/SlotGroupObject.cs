/*
 * Builds a named set of slots from the slot pool and turns it back into a record. The slots are
 * handed back before the group itself.
 */
namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>Slots that a designer keeps together under a name.</summary>
public sealed class SlotGroupObject : AreaMapObject
{
    private string groupName = "";

    public SlotObject[] Slots => Collect<SlotObject>();

    public IObservable<Unit> SetEditData(SlotGroupEditData record)
    {
        SetObjectId(record.objectId);
        Rename(record.name);
        return Pools.Slot.BuildAsync(SceneObject, record.slots, static (slot, record) => slot.SetEditData(record));
    }

    public SlotGroupEditData ToEditData() => new() { objectId = ObjectId, name = groupName, slots = Array.ConvertAll(Slots, static slot => slot.ToEditData()) };

    public override void CacheOrDelete()
    {
        Array.ForEach(Slots, static slot => slot.CacheOrDelete());
        Rename("");
        base.CacheOrDelete();
    }

    /// <summary>
    /// The bare name is kept apart, so that ToEditData saves neither the prefix nor the dashes
    /// shown for an empty one.
    /// </summary>
    private void Rename(string name) => (groupName, Name) = (name, $"Group : {(name.Length > 0 ? name : "---")}");
}
