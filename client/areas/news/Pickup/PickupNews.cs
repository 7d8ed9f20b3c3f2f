/*
 * Adds to a news its place among the banners, whether it is the current one, and a picture read on
 * first use. PickupNewsBanners creates these, shares its current index with them and disposes
 * them.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.News.Scenes;

namespace Solvane.Quorin.Areas.News.Scripts;

/// <summary>A news on a banner of its own.</summary>
public sealed class PickupNews : News, IPagerItem, IDisposable
{
    /// <summary>
    /// Kept for the detail popup, since the copy made by the base constructor doesn't take over
    /// IsAlreadyRead.
    /// </summary>
    private readonly News model;
    private readonly Lazy<NewsPicture?> picture;

    public PickupNews(News model, int index, IReadOnlyReactiveProperty<int> currentIndex)
        : base(model)
    {
        (this.model, Index) = (model, index);
        picture = new(() => NewsPicture.Read(model));
        IsSelected = new ReadOnlyReactiveProperty<bool>(currentIndex.Select(current => current == index));
    }

    public int Index { get; }

    public IReadOnlyReactiveProperty<bool> IsSelected { get; }

    /// <summary>None if the news came without one.</summary>
    public Sprite? Picture => picture.Value?.Sprite;

    /// <summary>Banners can't be chosen by their marks.</summary>
    public void Select()
    {
    }

    public IObservable<Unit> OnClickAsync() => NewsNavigation.OpenAbove(new NewsDetailPopupSceneArgs(model));

    public void Dispose()
    {
        // Asking for Value on a banner whose picture was never shown would decode it just to
        // dispose it.
        if (picture.IsValueCreated)
        {
            picture.Value?.Dispose();
        }
    }
}
