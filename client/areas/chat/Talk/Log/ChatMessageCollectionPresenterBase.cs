namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>Shows messages without a recyclable list. Shouts that come from other fields of a guild battle are left out.</summary>
public abstract class ChatMessageCollectionPresenterBase<TSceneShared> : SolvaneCollectionPresenterBase<ChatMessageEntry, TSceneShared>
{
    private readonly List<ChatMessageEntry> shown = [];

    public override void Initialize(IReadOnlyReactiveCollection<ChatMessageEntry> argument, TSceneShared sceneShared)
    {
        SceneShared = sceneShared;
        ReloadCollection(argument);
        new CompositeDisposable(
            argument.ObserveReset().Subscribe(_ => ReloadCollection(argument)),
            argument.ObserveAdd().Where(static added => !added.Value.IsEmphaticButOtherField).Subscribe(added => Show(added.Value, added.Index)),
            argument.ObserveRemove().Subscribe(removed => Hide(removed.Value)),
            argument.ObserveReplace().Where(replaced => Hide(replaced.OldValue)).Subscribe(replaced => Show(replaced.NewValue, replaced.Index)),
            argument.ObserveMove().Where(moved => Hide(moved.Value)).Subscribe(moved => Show(moved.Value, moved.NewIndex))).AddTo(LifetimeDisposables);

        void Show(ChatMessageEntry entry, int index) => Insert(entry, argument.Take(index).Count(other => IndexOf(other) >= 0));
    }

    public void ReloadCollection(IReadOnlyReactiveCollection<ChatMessageEntry> argument)
    {
        ResetCollection();
        shown.Clear();
        foreach (var entry in argument)
        {
            Insert(entry, shown.Count);
        }
    }

    private int IndexOf(ChatMessageEntry entry) => shown.FindIndex(other => ReferenceEquals(other, entry));

    private void Insert(ChatMessageEntry entry, int place)
    {
        shown.Insert(place, entry);
        AddItem(entry, place);
    }

    /// <summary>False if the message had no row.</summary>
    private bool Hide(ChatMessageEntry entry)
    {
        var place = IndexOf(entry);
        if (place >= 0)
        {
            shown.RemoveAt(place);
            RemoveItem(entry, place);
        }

        return place >= 0;
    }
}
