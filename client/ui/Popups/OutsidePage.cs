namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The way to pages outside the game.</summary>
public static class OutsidePage
{
    /// <summary>Opens a page in the player's browser. Without one, the player gets the address.</summary>
    public static IObservable<Unit> OpenAsync(string address)
    {
        if (address.Length == 0 || Application.OpenAddress(address))
        {
            return Observable.ReturnUnit();
        }

        Clipboard.Text = address;
        return NavigationService.Current.ShowMessagePopUpAsync("打不開網頁", "這台電腦沒有能打開網頁的程式。\n網址已經複製好了。").ToUnit();
    }
}
