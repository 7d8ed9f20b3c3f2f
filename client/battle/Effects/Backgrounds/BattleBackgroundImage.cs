using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Components;

/// <summary>An endless strip of one picture: a copy that has left the view on the right comes back on the left.</summary>
public sealed class BattleBackgroundImage : ScriptComponent, IBattleBackgroundScrollable
{
    public const float BaseBackgroundWidth = 1280;
    public const float BaseBackgroundHeight = 1136;

    private SpriteRenderer?[] renderers = [];
    private bool isCloned;
    private int recycleCount;

    [Stored]
    public SpriteRenderer Template { get; private set; } = null!;

    /// <summary>Leaves every second place of the strip empty.</summary>
    [Stored]
    public bool IsBig { get; private set; }

    public IReadOnlyList<SpriteRenderer?> Renderers => renderers;

    public float SpriteWidth { get; private set; }

    /// <summary>The scale at which a picture of the usual proportions fills the camera's height.</summary>
    public float SpriteScale { get; private set; }

    public void Initialize(float orthographicSize, int spriteCount, bool cloneTemplate)
    {
        isCloned = cloneTemplate;
        SpriteWidth = Template.Sprite!.Bounds.Size.X;
        SpriteScale = 2 * orthographicSize / (SpriteWidth / BaseBackgroundWidth * BaseBackgroundHeight);
        renderers = new SpriteRenderer[cloneTemplate ? Math.Max(1, spriteCount) : 1];
        var visibleWidth = 2 * orthographicSize / SpriteScale / Screen.Height * Screen.Width;
        for (var i = 0; i < renderers.Length; i += IsBig ? 2 : 1)
        {
            var picture = renderers[i] = i == 0 ? Template : Template.SceneObject.Copy(Transform).GetComponent<SpriteRenderer>()!;
            picture.Transform.LocalPosition = picture.Transform.LocalPosition with { X = (-i * SpriteWidth) - ((SpriteWidth - visibleWidth) / 2) };
        }

        SetSpritesActiveForScroll(0);
    }

    /// <summary>Draws only the copies that a move of this length can bring into view.</summary>
    public void SetSpritesActiveForScroll(float scrollWidth)
    {
        foreach (var picture in isCloned ? renderers : [])
        {
            picture?.SceneObject.SetActive(Transform.LocalPosition.X + picture.Transform.LocalPosition.X + scrollWidth > -SpriteWidth);
        }
    }

    public void Recycle(int recycleSpriteCount)
    {
        for (var i = 0; i < recycleSpriteCount; i++)
        {
            renderers[recycleCount++ % renderers.Length]?.Transform.LocalPosition -= new Vector3(SpriteWidth * renderers.Length, 0, 0);
        }

        SetSpritesActiveForScroll(0);
    }

    public IObservable<Unit> Scroll(float duration, float scrollSize, float scrollPageSize) =>
        LocalXTween.Add(SceneObject, duration, Transform.LocalPosition.X + scrollSize).OnCompleteAsObservable();

    public void ScrollImmediate(float scrollSize, float scrollPageSize) => Transform.LocalPosition += new Vector3(scrollSize, 0, 0);
}
