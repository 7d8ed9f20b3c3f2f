/*
 * Gives an observable that loads a picture for each place in the login bonus scenes. The public
 * methods only choose a file name; a private helper for each folder pairs it with that folder's
 * bundle and path, and Load puts the name into the path and asks for the asset. Backgrounds go
 * another way: Background builds a single asset name and looks it up in AssetDefinitions. Nothing
 * is kept here, so callers hold and dispose their own subscriptions.
 */
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.LoginBonus.Scripts;

/// <summary>The pictures of the login bonuses.</summary>
public static class LoginBonusAssets
{
    /// <summary>
    /// Bundle and path constants belong together in pairs, and the helpers near the end join them.
    /// A new folder needs both constants and a helper. In each path, {0} takes the bare file name,
    /// without folder or extension.
    /// </summary>
    public const string assetBundleNameShared = "textures_loginbonus_shared";
    public const string assetPathShared = "Assets/ExternalResources/Textures/LoginBonus/Shared/{0}.tga";
    public const string assetBundleNameBeginnerReward = "textures_loginbonus_beginnerreward";
    public const string assetPathBeginnerReward = "Assets/ExternalResources/Textures/LoginBonus/BeginnerReward/{0}.tga";
    public const string assetBundleNameComeback = "textures_loginbonus_comeback";
    public const string assetPathComeback = "Assets/ExternalResources/Textures/LoginBonus/Comeback/{0}.tga";
    public const string assetBundleNameLimitedTime = "textures_loginbonus_limitedtime";
    public const string assetPathLimitedtime = "Assets/ExternalResources/Textures/LoginBonus/LimitedTime/{0}.tga";
    public const string assetBundleNameContinuous = "textures_loginbonus_continuous";
    public const string assetPathContinuous = "Assets/ExternalResources/Textures/LoginBonus/Continuous/{0}.tga";

    public static IObservable<Sprite?> GetFrameTopSpriteAsync() => Shared("frame_top");

    public static IObservable<Sprite?> GetCurrentSpriteAsync() => Shared("txt_thistime");

    public static IObservable<Sprite?> GetNextSpriteAsync() => Shared("txt_next");

    public static IObservable<Sprite?> GetDayTextSpriteAsync() => Shared("txt_day");

    /// <summary>
    /// The page number goes into the name as it is, without padding or a range check: page 3 asks
    /// for txt_sheet_3.
    /// </summary>
    public static IObservable<Sprite?> GetSheetTitleSpriteAsync(int page) => Shared($"txt_sheet_{page}");

    public static IObservable<Sprite?> GetBeginnerTitleSpriteAsync() => Beginner("logo_startdash");

    public static IObservable<Sprite?> GetBeginnerCharaSpriteAsync() => Beginner("illust_startdash");

    /// <summary>
    /// Pictures that differ from bonus to bonus start with its id, so a new bonus needs files of
    /// its own under these names.
    /// </summary>
    public static IObservable<Sprite?> GetBeginnerFinalItemSpriteAsync(int loginBonusId) => Beginner($"{loginBonusId}_final");

    /// <summary>
    /// The ending is finaltext here but featuretxt for the feature items, and file names have to
    /// follow each spelling exactly.
    /// </summary>
    public static IObservable<Sprite?> GetBeginnerFinalItemTextSpriteAsync(int loginBonusId) => Beginner($"{loginBonusId}_finaltext");

    /// <summary>
    /// Bonus 12 and page 2 give 12_feature2, which Load turns into
    /// Assets/ExternalResources/Textures/LoginBonus/BeginnerReward/12_feature2.tga.
    /// </summary>
    public static IObservable<Sprite?> GetBeginnerFeatureItemSpriteAsync(int loginBonusId, int page) => Beginner($"{loginBonusId}_feature{page}");

    public static IObservable<Sprite?> GetBeginnerFeatureItemTextSpriteAsync(int loginBonusId, int page) => Beginner($"{loginBonusId}_featuretxt{page}");

    /// <summary>
    /// The folder is part of the name here, because Background has no path constant to supply it.
    /// </summary>
    public static IObservable<Sprite?> GetBeginnerBackgroundSpriteAsync() => Background("beginnerreward/bg_startdash");

    public static IObservable<Sprite?> GetComebackTitleSpriteAsync() => Comeback("logo_comeback");

    public static IObservable<Sprite?> GetComebackCharaSpriteAsync() => Comeback("illust_comeback");

    public static IObservable<Sprite?> GetComebackFeatureItemTextSpriteAsync(int loginBonusId, int page) => Comeback($"{loginBonusId}_featuretxt{page}");

    public static IObservable<Sprite?> GetComebackBackgroundSpriteAsync() => Background("comeback/bg_comeback");

    public static IObservable<Sprite?> GetLimitedHeaderSpriteAsync() => LimitedTime("header_morningNoonNight");

    public static IObservable<Sprite?> GetLimitedMorningBaseSpriteAsync() => LimitedTime("innerBase_morning");

    public static IObservable<Sprite?> GetLimitedNoonBaseSpriteAsync() => LimitedTime("innerBase_noon");

    public static IObservable<Sprite?> GetLimitedNightBaseSpriteAsync() => LimitedTime("innerBase_night");

    public static IObservable<Sprite?> GetLimitedMorningIconSpriteAsync() => LimitedTime("icon_morning");

    public static IObservable<Sprite?> GetLimitedNoonIconSpriteAsync() => LimitedTime("icon_noon");

    public static IObservable<Sprite?> GetLimitedNightIconSpriteAsync() => LimitedTime("icon_night");

    /// <summary>
    /// One picture for all three times of day; the limited-time scene puts it on the morning, noon
    /// and night titles.
    /// </summary>
    public static IObservable<Sprite?> GetLimitedTitleBaseSpriteAsync() => LimitedTime("title_base");

    public static IObservable<Sprite?> GetLimitedDateBaseSpriteAsync() => LimitedTime("innerBase_date");

    public static IObservable<Sprite?> GetContinuousHeaderSpriteAsync() => Continuous("header");

    public static IObservable<Sprite?> GetContinuousTitleSpriteAsync() => Continuous("title");

    /// <summary>
    /// Differs from the plain title only by the ending _2, and comes from the same bundle.
    /// </summary>
    public static IObservable<Sprite?> GetContinuousUnlockTitleSpriteAsync() => Continuous("title_2");

    public static IObservable<Sprite?> GetContinuousBaseSpriteAsync() => Continuous("base");

    /// <summary>The picture behind the daily bonus.</summary>
    internal static IObservable<Sprite?> GetDailyBackgroundSpriteAsync() => Background("normal/bg_loginbonus");

    private static IObservable<Sprite?> Shared(string name) => Load(assetBundleNameShared, assetPathShared, name);

    private static IObservable<Sprite?> Beginner(string name) => Load(assetBundleNameBeginnerReward, assetPathBeginnerReward, name);

    private static IObservable<Sprite?> Comeback(string name) => Load(assetBundleNameComeback, assetPathComeback, name);

    private static IObservable<Sprite?> LimitedTime(string name) => Load(assetBundleNameLimitedTime, assetPathLimitedtime, name);

    private static IObservable<Sprite?> Continuous(string name) => Load(assetBundleNameContinuous, assetPathContinuous, name);

    /// <summary>
    /// Needs neither a bundle constant nor a path: the daily picture is looked up as
    /// textures_background_loginbonus_normal/bg_loginbonus, so the definitions must know that exact
    /// name.
    /// </summary>
    private static IObservable<Sprite?> Background(string name) => AssetDefinitions.Get<Sprite>($"textures_background_loginbonus_{name}").LoadAsync();

    /// <summary>
    /// Only the path is formatted; the bundle name is used unchanged. All pictures except the
    /// backgrounds pass through here, so a change in how they load belongs in this line.
    /// </summary>
    private static IObservable<Sprite?> Load(string bundle, string path, string name) => QuorinDynamicAsset.InBundle<Sprite>(bundle, string.Format(path, name)).LoadAsync();
}
