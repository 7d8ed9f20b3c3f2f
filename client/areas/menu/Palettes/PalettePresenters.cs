using Solvane.Quorin.Areas.Menu.Scripts;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Menu.Presenters;

public sealed class PaletteListPresenter : RowListPresenter<PaletteItem, PaletteItemPresenter>;

/// <summary>A place or an owned thing. While something is selected, places show what a tap on them would do.</summary>
public sealed class PaletteItemPresenter : SolvanePresenterBase<PaletteItem>
{
    private static readonly Color shade = new(80 / 255f, 80 / 255f, 80 / 255f, 1);

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public DynamicImage IconImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public UIElement FrameImage { get; set; } = null!;

    [Stored]
    public UIElement ShoutEnabledMarkImage { get; set; } = null!;

    /// <summary>Holds the mark of what a tap would do.</summary>
    [Stored]
    public UIElement EditIconPanel { get; set; } = null!;

    [Stored]
    public ImageElement EditIconImage { get; set; } = null!;

    [Stored]
    public Sprite AddImageSprite { get; set; } = null!;

    [Stored]
    public Sprite ChangeImageSprite { get; set; } = null!;

    [Stored]
    public Sprite RemoveImageSprite { get; set; } = null!;

    public override void Initialize(PaletteItem item, SceneSharedParameters sceneShared)
    {
        IconImage.Bind(item.Thing.Select(static thing => thing?.Icon ?? Observable.Empty<Sprite?>()).Switch()).AddTo(LifetimeDisposables);
        item.Thing.Subscribe(thing =>
        {
            IconImage.Show(thing is not null);
            NameText.Text = thing?.Name ?? "";
            NameText.Show(thing is { Name.Length: > 0 });
            ShoutEnabledMarkImage.Show(thing is { ShoutEnabled: true });
        }).AddTo(LifetimeDisposables);
        item.Model.Selected.Subscribe(selected =>
        {
            FrameImage.Show(selected == item && item.Place is null);
            EditIconPanel.Show(selected is not null && item.Place is not null);
            IconImage.Image.Color = selected is not null && item.Place is not null ? shade : Color.White;
            EditIconImage.Sprite = selected == item ? RemoveImageSprite : selected?.Place is null ? AddImageSprite : ChangeImageSprite;
        }).AddTo(LifetimeDisposables);
        Button.SubscribeTap(sceneShared.CanUserInput, () =>
        {
            if (item.Model.TapSound is { } sound)
            {
                SolvaneAudioPlayer.SE.Play(sound);
            }

            item.Model.Select(item);
        }).AddTo(LifetimeDisposables);
    }
}
