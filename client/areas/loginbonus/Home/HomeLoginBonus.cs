/*
 * Keeps one bonus from the server together with its read mark, and talks to the server to fetch
 * bonuses or mark one as read. All properties but IsAlreadyRead read straight from the master
 * response, so replacing it changes them together. ResetAsync puts the fetched bonuses into the
 * collection of the application context.
 */
using Solvane.Share.Responses.Home;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>A bonus that the server presents on a page of its own.</summary>
public sealed class HomeLoginBonus
{
    private HomeLoginBonusMasterResponse master = null!;

    public HomeLoginBonus(HomeLoginBonusResponse response)
    {
        UpdateByMasterResponse(response.Master);
        IsAlreadyRead = response.IsAlreadyRead;
    }

    public string Id => master.Id;

    public string Title => master.Title;

    public DateTime StartDate => master.StartDate;

    public DateTime EndDate => master.EndDate;

    /// <summary>The highest is shown first.</summary>
    public int Priority => master.Priority;

    public int ContentType => master.ContentType;

    public string BackgroundImageUrl => master.BackgroundImageUrl;

    public string SlideImageUrl => master.SlideImageUrl;

    public int RewardId => master.RewardId;

    public bool IsBeginner => master.IsBeginner;

    public bool IsComeback => master.IsComeback;

    public bool IsAlreadyRead { get; private set; }

    /// <summary>
    /// A null reply becomes an empty array, so callers get an array in either case.
    /// </summary>
    public static IObservable<HomeLoginBonus[]> GetBonuses() => new SolvaneClient().HomeLoginBonus.GetAllBonusesAsync()
        .Select(static replies => Array.ConvertAll(replies ?? [], static reply => new HomeLoginBonus(reply)));

    /// <summary>Fetches the bonuses that wait for the player, unless the present screen is only shown again.</summary>
    public static IObservable<Unit> ResetAsync(NavigationOptions options) =>
        options.IsReturn
            ? Observable.ReturnUnit()
            : GetBonuses().Do(static bonuses => ApplicationContext.Current.HomeLoginBonusCollection.ReplaceAll(bonuses)).ToUnit();

    /// <summary>
    /// The local mark is set only when the server's answer arrives, so a failed call leaves the
    /// bonus unread.
    /// </summary>
    public static IObservable<Unit> SetBonusAlreadyRead(HomeLoginBonus bonus) =>
        new SolvaneClient().HomeLoginBonus.SetBonusAlreadyReadAsync(bonus.Id).Do(_ => bonus.SetAlreadRead());

    /// <summary>
    /// Only the master data is replaced. The read mark stays as it was.
    /// </summary>
    public void UpdateByMasterResponse(HomeLoginBonusMasterResponse master) => this.master = master;

    public void SetAlreadRead() => IsAlreadyRead = true;
}
