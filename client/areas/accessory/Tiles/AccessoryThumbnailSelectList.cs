using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The accessories that the player has picked from a list, in the order of picking and no more than so many.</summary>
public class AccessoryThumbnailSelectList(int num, IReadOnlyReactiveCollection<AccessoryThumbnail> itemList) : DisposableLogicBase
{
    public ReactiveCollection<AccessoryThumbnail> SelectedItemList { get; } = [];

    public int MaxNum => num;

    /// <summary>Whether nothing more can be picked.</summary>
    private bool IsFull => SelectedItemList.Count >= num;

    /// <summary>Picks it, or puts it back. What is locked can't be picked.</summary>
    public virtual void Select(AccessoryThumbnail item)
    {
        if (item.SelectedNum.Value > 0)
        {
            Pick([.. SelectedItemList.Where(other => other != item)]);
            SolvaneAudioPlayer.SE.Play("SE_0001");
        }
        else if (!IsFull && !item.IsLocked)
        {
            Append(item);
            SolvaneAudioPlayer.SE.Play("SE_0000");
        }
    }

    /// <summary>For what uses accessories up: one that a deck wears is picked only if the player takes it off, one that the avatar wears never.</summary>
    public IObservable<Unit> SelectOutsideDecks(AccessoryThumbnail item) => item.IsAvatarSetting.Value || (item.SelectedNum.Value == 0 && (IsFull || item.IsLocked))
        ? Observable.ReturnUnit()
        : item.RemoveAccessoryByAllDeckConfirmAndExecute().Do(_ =>
        {
            if (!item.IsEquipedInAllDeck.Value)
            {
                Select(item);
            }
        });

    public void UpdateMaxSelectGrayout()
    {
        foreach (var item in itemList)
        {
            item.IsMaxSelectGrayout.Value = IsFull;
        }
    }

    public void CancelSelect() => Pick([]);

    /// <summary>Takes the numbered ones in this order, but for those that have been locked or greyed meanwhile.</summary>
    public void Refresh(IEnumerable<AccessoryThumbnail> thums) =>
        Pick([.. thums.Where(static thum => thum.SelectedNum.Value > 0 && !thum.IsLocked && !thum.IsFiltered.Value)]);

    private void Pick(AccessoryThumbnail[] items)
    {
        foreach (var item in SelectedItemList)
        {
            item.SelectedNum.Value = 0;
        }

        SelectedItemList.Clear();
        Array.ForEach(items, Append);
    }

    private void Append(AccessoryThumbnail item)
    {
        item.SelectedNum.Value = SelectedItemList.Count + 1;
        SelectedItemList.Add(item);
    }
}
