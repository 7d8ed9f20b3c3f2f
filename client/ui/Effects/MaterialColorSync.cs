/*
 * Copies the colour property of the nearest sprite above this one, once at the start and then
 * whenever it changes. Two property blocks are kept for the component's life, one to read the
 * source and one to write the own sprite, so that their values don't mix.
 */
namespace Solvane.Quorin.Features.Effect;

/// <summary>Gives a sprite the colour of the sprite around it.</summary>
public sealed class MaterialColorSync : ScriptComponent
{
    private const string ColorName = "_Color";

    internal static SpriteRenderer? AncestorSprite(SceneObject origin) =>
        origin.Ancestors().Select(static ancestor => ancestor.GetComponent<SpriteRenderer>()).FirstOrDefault(static found => found is not null);

    protected override void OnStart()
    {
        if (GetComponent<SpriteRenderer>() is not { } sprite || AncestorSprite(SceneObject) is not { } source)
        {
            return;
        }

        var (own, read) = (new MaterialPropertyBlock(), new MaterialPropertyBlock());
        // SetPropertyBlock replaces the whole block, so what the sprite already carries is read
        // first and kept.
        sprite.GetPropertyBlock(own);
        Observable.EveryChange(() => ColorOf(source, read)).Subscribe(color =>
        {
            own.SetVector(ColorName, color);
            sprite.SetPropertyBlock(own);
        }).AddTo(this);
    }

    private static Vector4 ColorOf(Renderer source, MaterialPropertyBlock block)
    {
        source.GetPropertyBlock(block);
        // GetVector gives zero for a property that was not set; that counts as white, which leaves
        // the sprite untinted.
        return block.GetVector(ColorName) is var color && color == Vector4.Zero ? Vector4.One : color;
    }
}
