/*
 * Runs a popup for picking among a few accessories. A derived class calls Offer to fill the list
 * and make the Selection; taps then go through Toggle to its Pick, and Submit gives the picks to
 * its Hand before the popup closes. Selection is null until Offer has run, so nothing that reads
 * it may come earlier.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>A popup in which the player picks some of a few accessories to use up. It shows the extra skills of the one tapped last.</summary>
public abstract class AccessoryPickPopupSceneBase<TArgs> : ArgumentPopupSceneBase<TArgs>
    where TArgs : PopupSceneArgsBase
{
    private readonly ReactiveCollection<AccessoryThumbnail> listModel = [];

    [Stored]
    public AccessoryScrollListPresenter List { get; set; } = null!;

    [Stored]
    public AccessorySkillPanel ExtraSkills { get; set; } = null!;

    [Stored]
    public TextElement SelectNum { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    protected AccessoryThumbnailSelectList Selection { get; private set; } = null!;

    protected override void InitializeCore()
    {
        List.Initialize(listModel, SceneShared);
        ExtraSkills.Initialize(Unit.Default, SceneShared);
        BindClick(Submit, OnSubmit);
        RegisterAsDefaultCancelButton(Cancel, () =>
        {
            OnCancel();
            return CloseAsync();
        });
    }

    /// <summary>What was locked meanwhile drops out.</summary>
    protected override void OnReturn()
    {
        Selection.Refresh(listModel);
        SetWithSelection();
    }

    /// <summary>
    /// Fills the list anew. The pieces whose keys are in pickedIds start with a count of 1, the
    /// others with 0.
    /// </summary>
    protected void Offer(
        IEnumerable<Accessory> pieces, long[] pickedIds, Func<ReactiveCollection<AccessoryThumbnail>, AccessoryThumbnailSelectList> makeSelection, bool canReplacePick = false)
    {
        // The collection is emptied and filled again, not replaced, because List was bound to this
        // very instance in InitializeCore.
        listModel.Clear();
        foreach (var piece in pieces)
        {
            listModel.Add(new(piece)
            {
                IsGrayoutOnLocked = true,
                UseDefaultTapSound = false,
                CanReplacePick = canReplacePick,
                IsFiltered = { Value = piece.IsAvatarSetting },
                SelectedNum = { Value = pickedIds.Contains(piece.Key) ? 1 : 0 },
                OnClickEvent = Toggle,
                LongTapEvent = ApplicationContext.Current.Tutorial!.IsMixTutorial ? null : static thum => thum.OpenAccessoryDetailAsync(null),
            });
        }

        // The selection is made after the tiles have their counts, so makeSelection gets a
        // complete list. OnReturn comes last because it needs the Selection.
        Selection = makeSelection(listModel);
        LookAt(null);
        OnReturn();
    }

    /// <summary>Picks it, or puts it back.</summary>
    protected abstract IObservable<Unit> Pick(AccessoryThumbnail thum);

    /// <summary>Gives the opener what the player has settled on.</summary>
    protected abstract void Hand(Accessory[] picked);

    protected virtual void OnCancel()
    {
    }

    protected virtual void SetWithSelection()
    {
        SelectNum.Text = Term.Accessory.RecipeMaterialselectNum.GetTermFormat(Selection.SelectedItemList.Count, Selection.MaxNum);
        Selection.UpdateMaxSelectGrayout();
    }

    protected IObservable<Unit> Toggle(AccessoryThumbnail thum)
    {
        // Settled before Pick, which may change the count. A tile that is neither focused nor
        // picked gets the focus and shows its extra skills; a tap on one that is focused or picked
        // clears both.
        LookAt(thum.IsFocused.Value || thum.SelectedNum.Value > 0 ? null : thum);
        // The count text and the greyed tiles follow each value that Pick yields. A Pick that
        // completes without one leaves them as they were.
        return Pick(thum).Do(_ => SetWithSelection());
    }

    protected IObservable<Unit> OnSubmit()
    {
        Hand([.. Selection.SelectedItemList.Select(static thum => thum.Accessory.Value)]);
        return CloseAsync();
    }

    /// <summary>
    /// Null clears the skills and the focus. The old focus is dropped first in either case, so that
    /// the new tile is focused last.
    /// </summary>
    protected void LookAt(AccessoryThumbnail? thum)
    {
        ExtraSkills.ShowSkills(thum?.Accessory.Value.ExtraSkills ?? []);
        List.UnFocus();
        if (thum is not null)
        {
            List.Focus(thum);
        }
    }
}
