namespace Talmet.Quorin.Components.UI;

/// <summary>
/// Lays a tile behind each letter. It belongs on a text behind the real one: it takes over what that says and draws tiles in
/// place of letters. It needs a copy of "Materials/TextBack" if there are several with different tiles.
/// </summary>
public class TextBack : TalmetBehaviour, IMeshModifier
{
    private static readonly Vector2[] tileCorners = [new(1, 1), new(1, 0), new(0, 0), new(0, 1)];

    /// <summary>Which corner of its letter each entry of a triangle list is.</summary>
    private static readonly int[] pattern = [0, 1, 2, 2, 3, 0];

    /// <summary>How large a tile is beside its letter.</summary>
    [Stored]
    public float Size { get; set; } = 1;

    [Stored]
    public float Alpha { get; set; } = 1;

    /// <summary>The picture on the tiles.</summary>
    [Stored]
    public Texture? Texture { get; set; }

    /// <summary>The real text.</summary>
    [Stored]
    public TextElement? TargetText { get; set; }

    public void ModifyMesh(VertexHelper helper)
    {
        var stream = ListPool<Vertex>.Get();
        helper.GetTriangleStream(stream);
        for (var i = 0; i + pattern.Length <= stream.Count; i += pattern.Length)
        {
            var center = (stream[i].Position + stream[i + 2].Position) / 2;
            for (var entry = 0; entry < pattern.Length; entry++)
            {
                var letter = stream[i + entry];
                stream[i + entry] = letter with { Uv0 = tileCorners[pattern[entry]], Position = center + ((letter.Position - center) * Size) };
            }
        }

        helper.Clear();
        helper.AddTriangleStream(stream);
        ListPool.Release(stream);
        if (GetComponent<Text>()?.Material is { } material)
        {
            material.SetTexture("_BackTex", Texture);
            material.SetFloat("_Alpha", Alpha);
        }
    }

    protected override void OnInitialize()
    {
        if (TargetText is { } target)
        {
            var own = GetComponent<Text>()!;
            Observable.EveryChange(() => target.Text).Subscribe(text => own.text = text).AddTo(LifetimeDisposables);
        }
    }
}
