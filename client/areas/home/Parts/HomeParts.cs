using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Shared.Scenes;
using Talmet.Quorin.Scene;

namespace Solvane.Quorin.Areas.Home.Scripts;

/// <summary>What the parts of the home screen have in common.</summary>
internal static class HomeParts
{
    /// <summary>Whether the player comes back to the home screen or has never left it.</summary>
    public static bool IsReturn(NavigationOptions options) => (options & (NavigationOptions.KeepCurrent | NavigationOptions.NavigateBack)) != 0;

    public static bool HasStayed(NavigationOptions options) => options.HasFlag(NavigationOptions.KeepCurrent);

    /// <summary>Leads to a part of the game that isn't there yet.</summary>
    public static IObservable<Unit> NavigateToUnbuilt(string areaName) =>
        NavigationService.Current.NavigateAsync(new UnbuiltAreaSceneArgs(areaName) { TopLevelScene = CampTopLevelScene.Home });

    /// <summary>A day as players read it, such as 3/14(六).</summary>
    public static string FormatDay(DateTime day) => day.ToString("M/d(ddd)", Culture).Replace("週", "");

    private static System.Globalization.CultureInfo Culture { get; } = new("zh-TW");
}
