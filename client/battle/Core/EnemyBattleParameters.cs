using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Share.HubResponses.Battle;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Areas.Battle.Scripts;

/// <summary>The parameters of a mode with monsters, which need the styles of their skill counts too.</summary>
public class EnemyBattleParameters(BattleParametersResponse response) : BattleParameters(response), IEnemyBattleParameters
{
    public SkillCountImageNumber[] SkillCountImageNumbers { get; private set; } = [];

    public SkillCountImageNumber[] SpecialSkillCountImageNumbers { get; private set; } = [];

    public override IObservable<Unit> LoadNumberSprites() => Observable.WhenAll(
        base.LoadNumberSprites(),
        LoadAsync("red", "blue", "yellow", "green").Do(styles => SkillCountImageNumbers = styles).ToUnit(),
        LoadAsync("redspecial", "bluespecial", "greenspecial", "yellowspecial").Do(styles => SpecialSkillCountImageNumbers = styles).ToUnit());

    public override IDisposable ReserveAssets() => new CompositeDisposable(ObservableAssetBundle.ReserveAssetBundle("effects_battle_skillcount"), base.ReserveAssets());

    private static IObservable<SkillCountImageNumber[]> LoadAsync(params string[] colors) => Observable.WhenAll(colors.Select(static color =>
        AssetDefinitions.Get<SceneObject>($"assetdefinitiontargets_skillcountnumber{color}/Selector").LoadAsync()
            .Select(template => template?.GetComponent<SkillCountImageNumber>() ?? throw new InvalidDataException($"There are no {color} skill counts."))));
}
