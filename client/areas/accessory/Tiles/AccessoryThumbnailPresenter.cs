using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The tiles of accessories, of which one may stand out.</summary>
public class AccessoryScrollListPresenter : TileListPresenterBase<AccessoryThumbnail, AccessoryThumbnailPresenter>
{
    public ReactiveProperty<AccessoryThumbnail?> Focused { get; } = new();

    /// <summary>The first tile, for lessons to point at.</summary>
    public AccessoryThumbnailPresenter TutorialTarget1 => RowAt(0)!;

    public AccessoryThumbnailPresenter TutorialTarget2 => RowAt(1)!;

    public void Focus(AccessoryThumbnail thum)
    {
        UnFocus();
        (thum.IsFocused.Value, Focused.Value) = (true, thum);
    }

    public void UnFocus()
    {
        Focused.Value?.IsFocused.Value = false;
        Focused.Value = null;
    }
}

/// <summary>The tile of an accessory, with all the marks that lists put on it.</summary>
public sealed class AccessoryThumbnailPresenter : TilePresenterBase<AccessoryThumbnail>
{
    [Stored]
    public AccessoryThumbnailLightPresenter Content { get; set; } = null!;

    [Stored]
    public UIElement Lock { get; set; } = null!;

    /// <summary>Says that the lock is why it is greyed.</summary>
    [Stored]
    public UIElement LockLarge { get; set; } = null!;

    [Stored]
    public UIElement Equip { get; set; } = null!;

    [Stored]
    public UIElement AvatarSetting { get; set; } = null!;

    [Stored]
    public TextElement SelectNum { get; set; } = null!;

    [Stored]
    public UIElement SelectNumPanel { get; set; } = null!;

    [Stored]
    public UIElement FocusFlame { get; set; } = null!;

    /// <summary>Greys the tile.</summary>
    [Stored]
    public UIElement Filter { get; set; } = null!;

    [Stored]
    public TextElement FilterText { get; set; } = null!;

    [Stored]
    public UIElement Remove { get; set; } = null!;

    [Stored]
    public UIElement CanLimitbreak { get; set; } = null!;

    public override void ReplaceModel(AccessoryThumbnail model)
    {
        base.ReplaceModel(model);
        new CompositeDisposable(
            model.Accessory.Subscribe(accessory =>
            {
                Content.ShowAccessory(accessory);
                Content.ShowInPlace(model.IsShowContent);
                Name.Text = model.IsShowContent ? accessory.Name.ToTruncatedText(DispNameLength) : "";
            }),
            Observable.Merge(
                model.IsFiltered.ToUnit(),
                model.IsMaxSelectGrayout.ToUnit(),
                model.FilterText.ToUnit(),
                model.MixCondition.ToUnit(),
                model.Accessory.Value.LockedDateTime.ToUnit()).Subscribe(_ => ShowState(model)),
            model.SelectedNum.SubscribeToText(SelectNum),
            model.SelectedNum.Select(static number => number > 0).SubscribeToShowInPlace(SelectNumPanel),
            model.IsFocused.SubscribeToShowInPlace(FocusFlame),
            (model.IsEquipedInDeck ?? model.IsEquipedInAllDeck).CombineLatest(model.IsRemoveButton, static (isWorn, isRemove) => isWorn && !isRemove).SubscribeToShowInPlace(Equip),
            model.IsAvatarSetting.SubscribeToShowInPlace(AvatarSetting),
            model.IsRemoveButton.SubscribeToShowInPlace(Remove)).AddTo(ModelDependentDisposables);
    }

    protected override IObservable<Unit>? OnTap()
    {
        var isRefused = Model.IsFiltered.Value || (Model is { IsMaxSelectGrayout.Value: true, SelectedNum.Value: 0, CanReplacePick: false });
        var cue = isRefused ? "SE_0012" : Model.UseDefaultTapSound ? "SE_0000" : null;
        if (Model.OnClickEvent is not null && cue is not null)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }

        return Model.OnClickEvent?.Invoke(Model);
    }

    protected override IObservable<Unit>? OnLongPress() => Model.LongTapEvent?.Invoke(Model);

    /// <summary>Why a greyed tile is of no use here.</summary>
    private static string Explain(AccessoryThumbnail model) => model switch
    {
        { IsFiltered.Value: false } => "",
        { MixCondition.Value: MixConditionIconType.MaterialShortage } => Term.Accessory.RecipeLackMaterial.GetTerm(),
        { MixCondition.Value: MixConditionIconType.FullMax } => "幸運全滿",
        { IsShowBazaarCondition: true, Master.CanDeal: false } => "無法交易",
        { IsShowBazaarCondition: true, Accessory.Value.IsUsed: true } => "使用過",
        { IsShowBazaarCondition: true, Accessory.Value.IsMixed: true } => "合成過",
        _ => model.FilterText.Value,
    };

    private void ShowState(AccessoryThumbnail model)
    {
        var isLockedOut = model.IsGrayoutOnLocked && model.IsLocked;
        Filter.ShowInPlace(model.IsMaxSelectGrayout.Value || isLockedOut || model.IsFiltered.Value);
        FilterText.Text = Explain(model);
        Lock.ShowInPlace(model.IsLocked && model.IsShowContent);
        LockLarge.ShowInPlace(isLockedOut && !model.IsFiltered.Value);
        CanLimitbreak.ShowInPlace(model.MixCondition.Value == MixConditionIconType.CanLimitBreak);
    }
}
