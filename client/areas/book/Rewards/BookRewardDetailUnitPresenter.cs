using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Book.Scripts.BookRewardDetail;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Book.Presenters.BookRewardDetail;

public sealed class BookRewardDetailUnitCollectionPresenter : RowListPresenter<BookRewardUnitBase, BookRewardDetailUnitPresenter>;

/// <summary>A reward of an entry: what it takes, what it is, and whether it is reached.</summary>
public sealed class BookRewardDetailUnitPresenter : SolvanePresenterBase<BookRewardUnitBase>
{
    private const double PictureSeconds = 3;
    private const float FadeSeconds = 0.5f;

    [Stored]
    public Image BookIconTop { get; set; } = null!;

    [Stored]
    public Image BookIconUnder { get; set; } = null!;

    [Stored]
    public TextElement TitleName { get; set; } = null!;

    [Stored]
    public TextElement Desc { get; set; } = null!;

    [Stored]
    public TextElement ItemName { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter SolvaneObjectIconPresenter { get; set; } = null!;

    [Stored]
    public ValueColorTint SolvaneObjectIconValueColorTint { get; set; } = null!;

    [Stored]
    public UIElement IsClearedIcon { get; set; } = null!;

    /// <summary>Presses the stamp on.</summary>
    [Stored]
    public Animator ClearEffect { get; set; } = null!;

    [Stored]
    public ImageElement AccessoryQualityRibbon { get; set; } = null!;

    [Stored]
    public AccessoryQualitySpriteSelector AccessorySpriteSelector { get; set; } = null!;

    public override void Initialize(BookRewardUnitBase unit, SceneSharedParameters sceneShared)
    {
        SolvaneObjectIconPresenter.Initialize(new ReactiveProperty<ISolvaneObject?>(unit.RewardItem), sceneShared);
        (TitleName.Text, Desc.Text, ItemName.Text) = (unit.RewardCategoryName, unit.RewardCategoryDesc, unit.RewardItem.NameWithNumText);
        ShowCleared(unit.IsCleared && !unit.IsJustClear);
        TitleName.Show(!unit.IsAccessory);
        AccessoryQualityRibbon.Show(unit.IsAccessory);
        if (unit is AccessoryBookRewardUnit { AccessoryMaster: var master })
        {
            AccessoryQualityRibbon.Sprite = AccessorySpriteSelector.GetSprite(master.Quality, master.IsFashionable);
        }

        unit.Icons.Subscribe(ShowPictures).AddTo(LifetimeDisposables);
        unit.OnClearEffect.Subscribe(_ =>
        {
            ShowCleared(true);
            ClearEffect.SetTrigger("Appear");
            SolvaneAudioPlayer.SE.PlayMultiplePlaybackProhibition("SE_0402", prohibitionTime: FadeSeconds);
        }).AddTo(LifetimeDisposables);
    }

    private void ShowCleared(bool isCleared)
    {
        SolvaneObjectIconValueColorTint.Enable.Value = !isCleared;
        IsClearedIcon.ShowInPlace(isCleared);
    }

    /// <summary>Each further picture fades in over the one before.</summary>
    private void ShowPictures(Sprite?[] pictures)
    {
        (BookIconTop.Sprite, BookIconUnder.Sprite) = (pictures[0], pictures[^1]);
        BookIconUnder.ShowInPlace(pictures.Length > 1);
        if (pictures.Length > 1)
        {
            Observable.Interval(PictureSeconds).Subscribe(turn =>
            {
                (BookIconUnder.Sprite, BookIconTop.Sprite) = (BookIconTop.Sprite, pictures[(turn + 1) % pictures.Length]);
                BookIconTop.Color = Color.White.WithAlpha(0);
                GraphicAlphaTween.Add(BookIconTop.SceneObject, FadeSeconds, 1);
            }).AddTo(LifetimeDisposables);
        }
    }
}
