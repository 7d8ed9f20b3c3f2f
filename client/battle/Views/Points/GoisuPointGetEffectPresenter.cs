using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Battle.Presenters;

public sealed record GoisuPointGetEffectPresenterArgs(IBattleFieldPresenter FieldPresenter, GoisuGrade Grade, GoisuPointGetEffectTextPresenter TextPresenter);

public sealed record GoisuPointGetEffectTextPresenterArgs(GoisuGrade Grade, uint Point);

/// <summary>The badge over the user's player for a good play. Its text stands on a canvas and follows it.</summary>
public sealed class GoisuPointGetEffectPresenter : TalmetBehaviour
{
    private const int Order = 8200;

    [Stored]
    private Transform _textAnchor = null!;

    [Stored]
    private SpriteRenderer _mainSprite = null!;

    /// <summary>From good to perfect.</summary>
    [Stored]
    private Sprite[] _mainSprites = [];

    /// <summary>A bad play looks like a good one.</summary>
    public static int GradeIndex(GoisuGrade grade) => Math.Clamp((int)grade, 0, (int)GoisuGrade.Perfect);

    public void Initialize(GoisuPointGetEffectPresenterArgs argument)
    {
        var (field, text, effect) = (argument.FieldPresenter, argument.TextPresenter, GetComponent<EffectController>()!);
        _mainSprite.Sprite = _mainSprites[GradeIndex(argument.Grade)];
        Disposable.Create(() => Destroy(text.Alive()?.SceneObject)).AddTo(LifetimeDisposables);
        Observable.EveryLateUpdate().StartWith(0).Subscribe(_ =>
        {
            text.Transform.LocalPosition = new(field.ConvertWorldPositionForFieldUICanvas((_textAnchor.Position - field.GetSceneObject().Transform.Position).ToVector2()), 0);
            text.Transform.LocalScale = _mainSprite.Transform.LocalScale;
            text.Text.CanvasRenderer!.Alpha = _mainSprite.Color.A;
        }).AddTo(LifetimeDisposables);
        effect.SetLayer((int)Layer.Field);
        effect.SortingOrderOffset = Order;
        effect.Play();
    }
}

/// <summary>The points on the badge.</summary>
public sealed class GoisuPointGetEffectTextPresenter : TalmetBehaviour
{
    /// <summary>Of the outline, from good to perfect.</summary>
    [Stored]
    private Color[] _colors = [];

    [Stored]
    public Text Text { get; private set; } = null!;

    public void Initialize(GoisuPointGetEffectTextPresenterArgs argument) =>
        (Text.text, Text.OutlineColor) = ($"+{argument.Point}P", _colors[GoisuPointGetEffectPresenter.GradeIndex(argument.Grade)]);
}
