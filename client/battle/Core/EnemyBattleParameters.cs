/*
 * Extends the battle's number styles by two sets of skill counts, one for the plain colours and
 * one for the special ones. Loading runs beside the base's and is done only when all of it is,
 * while the reservation bundles the base's with one for each colour. Both go through the same
 * bundle name, so a colour is added or renamed in the lists alone.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Share.HubResponses.Battle;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The parameters of a mode with monsters, which need the styles of their skill counts too.</summary>
public class EnemyBattleParameters(BattleParametersResponse response) : BattleParameters(response), IEnemyBattleParameters
{
    /// <summary>
    /// The styles are loaded in this order, so a colour's place here is its index in the array: 2
    /// is yellow here, but green among the special ones.
    /// </summary>
    private static readonly string[] plainColors = ["red", "blue", "yellow", "green"];
    private static readonly string[] specialColors = ["redspecial", "bluespecial", "greenspecial", "yellowspecial"];

    public SkillCountImageNumber[] SkillCountImageNumbers { get; private set; } = [];

    public SkillCountImageNumber[] SpecialSkillCountImageNumbers { get; private set; } = [];

    public override IObservable<Unit> LoadNumberSprites() => Observable.WhenAll(
        base.LoadNumberSprites(),
        LoadAsync(plainColors).Do(styles => SkillCountImageNumbers = styles).ToUnit(),
        LoadAsync(specialColors).Do(styles => SpecialSkillCountImageNumbers = styles).ToUnit());

    public override IDisposable ReserveAssets() =>
        new CompositeDisposable([.. plainColors.Concat(specialColors).Select(static color => ObservableAssetBundle.ReserveAssetBundle(BundleOf(color))), base.ReserveAssets()]);

    /// <summary>
    /// "red" gives "assetdefinitiontargets_skillcountnumberred", which is both the bundle reserved
    /// and the first part of the path loaded.
    /// </summary>
    private static string BundleOf(string color) => $"assetdefinitiontargets_skillcountnumber{color}";

    private static IObservable<SkillCountImageNumber[]> LoadAsync(string[] colors) => Observable.WhenAll(colors.Select(static color =>
        AssetDefinitions.Get<SceneObject>($"{BundleOf(color)}/Selector").LoadAsync()
            .Select(template => template?.GetComponent<SkillCountImageNumber>() ?? throw new InvalidDataException($"There are no {color} skill counts."))));
}
