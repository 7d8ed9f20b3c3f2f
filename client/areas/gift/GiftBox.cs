using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Menu.Scripts;

public enum GiftBoxViewType
{
    /// <summary>Gifts that wait for the player; the server has their pages.</summary>
    Normal,

    /// <summary>Gifts that the player has opened.</summary>
    Received,
}

/// <summary>The player's gifts, page by page, and what came out of those opened last.</summary>
public sealed class GiftBox
{
    private const int ReceivedGiftsPerPage = 30;

    private readonly SolvaneClient client = new();

    /// <summary>The last page of waiting gifts; none before the first has come.</summary>
    public GiftPagedListResponse? PagedGiftsResponse { get; private set; }

    /// <summary>The gifts that the player has opened.</summary>
    public List<GiftResponse> GiftLogs => ApplicationContext.Current.User.UserGiftHistorys.All;

    /// <summary>Counted from 1.</summary>
    public int CurrentPage { get; private set; } = 1;

    public int TotalPageCount { get; private set; }

    /// <summary>Speaks when the page has changed.</summary>
    public Subject<Unit> UpdateListEvent { get; } = new();

    public ReactiveProperty<GiftBoxViewType> ViewType { get; } = new();

    /// <summary>What came out last, unless it was a single thing.</summary>
    public List<ISolvaneObject> RecieveItems { get; private set; } = [];

    /// <summary>What came out last, if it was a single thing.</summary>
    public SolvaneObjectBase? RecieveItemSingle { get; private set; }

    /// <summary>What the player wanted to open last, if it was a single gift.</summary>
    public ISolvaneObject? LastSelectItem { get; private set; }

    /// <summary>How many gifts stayed closed last because there was no room for their contents.</summary>
    public int LastMaxHasNumOverCount { get; private set; }

    /// <summary>The gifts of the page in view.</summary>
    public List<GiftResponse> CurrentPageGifts => ViewType.Value == GiftBoxViewType.Normal
        ? [.. PagedGiftsResponse!.PagedUserGifts]
        : [.. GiftLogs.Skip((CurrentPage - 1) * ReceivedGiftsPerPage).Take(ReceivedGiftsPerPage)];

    /// <summary>Fetches a page of waiting gifts.</summary>
    public IObservable<Unit> GetCurrentList(int page) => client.Gift.GetPagedUserGiftsAsync(page).Do(UpdateList).Select(static _ => Unit.Default);

    public void UpdateList(GiftPagedListResponse response)
    {
        PagedGiftsResponse = response;
        CountPages(ViewType.Value);
    }

    public void ChangeViewType()
    {
        var other = ViewType.Value == GiftBoxViewType.Normal ? GiftBoxViewType.Received : GiftBoxViewType.Normal;
        CurrentPage = 1;
        CountPages(other);
        ViewType.Value = other;
    }

    public IObservable<Unit> MovePage(int moveNum) => JumpPage(Math.Clamp(CurrentPage + moveNum, 1, Math.Max(TotalPageCount, 1)));

    public IObservable<Unit> JumpPage(int page)
    {
        if (ViewType.Value == GiftBoxViewType.Normal)
        {
            return GetCurrentList(page).Do(UpdateListEvent.OnNext);
        }

        CurrentPage = page;
        UpdateListEvent.OnNext(Unit.Default);
        return Observable.Return(Unit.Default);
    }

    public IObservable<GiftOpenResultResponse> OpenGift(GiftResponse gift)
    {
        LastSelectItem = SolvaneObjectBase.Create(gift.Object);
        return client.Gift.OpenGiftAsync(gift.UserGiftId, CurrentPage).Do(Apply).EvenIfLeft();
    }

    /// <summary>Opens all gifts of the page.</summary>
    public IObservable<GiftOpenResultResponse> OpenGiftMulti()
    {
        var gifts = CurrentPageGifts;
        LastSelectItem = gifts is [var only] ? SolvaneObjectBase.Create(only.Object) : null;
        return client.Gift.BulkOpenGiftAsync([.. gifts.Select(static gift => gift.UserGiftId)], CurrentPage).Do(Apply).EvenIfLeft();
    }

    private void Apply(GiftOpenResultResponse result)
    {
        UpdateList(result.PagedUserGifts);
        var items = result.OpenedObjects.ConvertAll(SolvaneObjectBase.Create);
        RecieveItemSingle = items is [SolvaneObjectBase single] ? single : null;
        RecieveItems = items.Count == 1 ? [] : items;
        LastMaxHasNumOverCount = result.MaxHasNumOverCount;

        var user = ApplicationContext.Current.User;
        user.ReplaceUserData(result.SolvaneUserData);
        user.AccessoryRecipeList.UpdateAvailableByReleaseKey(result.ReleasedRecipeIds ?? []);
        user.UserGiftHistorys.ReplaceAll(result.AllGiftHistorys);
    }

    private void CountPages(GiftBoxViewType view)
    {
        if (view == GiftBoxViewType.Normal)
        {
            (TotalPageCount, CurrentPage) = (PagedGiftsResponse!.TotalPageCount, PagedGiftsResponse.CurrentPage);
            return;
        }

        TotalPageCount = Math.Max((GiftLogs.Count + ReceivedGiftsPerPage - 1) / ReceivedGiftsPerPage, 1);
        CurrentPage = Math.Min(CurrentPage, TotalPageCount);
    }
}
