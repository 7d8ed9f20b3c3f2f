using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.Battle.Scripts.TutorialQuest;

/// <summary>The pulse of what the tutorial wants the player to use next. Its owner shows the colour and the scale.</summary>
public sealed class TutorialBattleObjectBlinkAnimation : DisposableLogicBase
{
    private float elapsedTime;

    /// <param name="scaleFrom">The scale at the dimmest point.</param>
    public TutorialBattleObjectBlinkAnimation(Color defaultColor, float scaleFrom, float scaleTo)
    {
        CurrentColor = new(defaultColor);
        Enabled.Where(static isOn => !isOn).Subscribe(_ => (CurrentColor.Value, CurrentScale.Value, elapsedTime) = (defaultColor, 1, 0)).AddTo(LifetimeDisposables);
        Observable.EveryUpdate().Where(_ => Enabled.Value).Subscribe(_ =>
        {
            elapsedTime += Time.DeltaTime;
            var swing = Math.Abs((elapsedTime % Duration / Duration) - 0.5f);
            var light = swing + 0.5f;
            CurrentColor.Value = defaultColor * new Color(light, light, light);
            CurrentScale.Value = float.Lerp(scaleFrom, scaleTo, swing * 2);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Of one pulse, in seconds.</summary>
    public float Duration { get; set; } = 1;

    public ReactiveProperty<bool> Enabled { get; } = new(false);

    public ReactiveProperty<Color> CurrentColor { get; }

    public ReactiveProperty<float> CurrentScale { get; } = new(1);

    /// <summary>Makes a pulse that tints every graphic of an object.</summary>
    public static TutorialBattleObjectBlinkAnimation ForGraphicsOf(SceneObject target, float scaleTo = 1.5f)
    {
        var group = target.GetOrAddComponent<GraphicGroup>();
        var blink = new TutorialBattleObjectBlinkAnimation(group.Color, 1, scaleTo);
        group.RaycastTarget = false;
        blink.CurrentColor.Subscribe(color => group.SetColor(color, false)).AddTo(blink.LifetimeDisposables);
        return blink;
    }
}
