using Solvane.Quorin.Data.General;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.User.Scripts;

/// <summary>The player's stamps for chat and battle, and the palette on which some of them lie.</summary>
public sealed class UserStamps
{
    public const int PageCount = 4;
    public const int StampsPerPage = 12;

    private readonly ReactiveProperty<Stamp[]> all = new();
    private readonly ReactiveProperty<PagedStamp[]> paged = new();

    public UserStamps(UserStampResponse stampResponses) => UpdateByResponse(stampResponses);

    public IReadOnlyReactiveProperty<Stamp[]> AllUserStampsOrderByStampId => all;

    /// <summary>Page after page, with empty stamps on free places.</summary>
    public IReadOnlyReactiveProperty<PagedStamp[]> PagedStamps => paged;

    public void UpdateByResponse(UserStampResponse stampResponses)
    {
        all.Value = [.. stampResponses.StampIds.Order().Select(id => new Stamp(id))];
        paged.Value = [.. Enumerable.Range(0, PageCount * StampsPerPage).Select(place =>
        {
            var (page, order) = Math.DivRem(place, StampsPerPage);
            var setting = stampResponses.PageSetting.FirstOrDefault(setting => setting.Page == page && setting.OrderInPage == order);
            return new PagedStamp(setting?.StampId ?? 0, page, order);
        })];
    }
}

/// <summary>A stamp on its place of the palette.</summary>
public sealed class PagedStamp(int stampId, int page, int orderInPage)
{
    public Stamp Stamp { get; } = new(stampId);

    public int Page => page;

    public int OrderInPage => orderInPage;

    public (int Page, int OrderInPage) PageAndOrderKeyOwnedByUser => (Page, OrderInPage);
}

/// <summary>A picture to send; an id below 1 is an empty place.</summary>
public sealed class Stamp
{
    public Stamp(int stampId)
    {
        Master = stampId < 1 ? new() : StampMasterCache.ByStampId[stampId];
        Image = new(() => Master.StampImage?.LoadSpriteAsync() ?? Observable.Return<Sprite?>(null));
    }

    public StampMasterResponse Master { get; }

    public LazyObservable<Sprite?> Image { get; }
}
