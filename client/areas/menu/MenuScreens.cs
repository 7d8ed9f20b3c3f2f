using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;

namespace Solvane.Quorin.Areas.Menu.Scenes;

/// <summary>What the screens behind the menu have in common.</summary>
internal static class MenuScreens
{
    public static IObservable<Unit> CopyAsync(string text, Term.Other title, Term.Other body)
    {
        Clipboard.Text = text;
        return NavigationService.Current.TellAsync(title, body);
    }
}

/// <summary>A page that leaves the footer's choice as it is.</summary>
public abstract class MenuPageSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;
}
