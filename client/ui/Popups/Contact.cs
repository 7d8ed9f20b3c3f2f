namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>Writes to the support.</summary>
/// <param name="userKey">Names the player while their data aren't loaded.</param>
public sealed class Contact(string userKey = "-")
{
    private static string Address => Term.Help.EMAIL.GetTerm();

    /// <summary>Without an address to write to, players hand on their text by themselves.</summary>
    public static bool HasAddress => Address.Contains('@');

    /// <summary>
    /// Opens a mail that tells who the player is and what they play on. No system tells whether a mail program took it, so the player
    /// gets its text too, and that alone if there is no address to write to.
    /// </summary>
    public IObservable<Unit> JumpToMailer(string subject = "", string? network = "", string time = "", string? frequency = "", string steps = "", string problem = "")
    {
        var user = ApplicationContext.Current.User.UserInfo;
        var body = Term.Help.Body.GetTermFormat(
            user?.Name.Value ?? "-", ApplicationContext.Current.Uid, user?.ContactId ?? userKey,
            AppConfig.ApplicationVersion, Device.Model, Device.OperatingSystem, network ?? "", time, frequency ?? "", steps, problem);
        Clipboard.Text = body;
        if (!HasAddress)
        {
            return NavigationService.Current.ShowMessagePopUpAsync("聯絡客服", "這裡還沒有客服信箱。\n問題的內容已經複製好了，\n可以貼給架設伺服器的人。").ToUnit();
        }

        Application.OpenAddress(Term.Help.OpenURLBody.GetTermFormat(Address, Uri.EscapeDataString(subject), Uri.EscapeDataString(body)));
        return NavigationService.Current.ShowMessagePopUpAsync("聯絡客服", $"請在郵件程式裡寄出這封信。\n如果沒有打開，內容已經複製好了，\n貼到信裡寄到\n{Address}").ToUnit();
    }
}
