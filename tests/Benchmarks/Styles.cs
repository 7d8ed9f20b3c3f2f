using Talmet.Quorin.Components.Imprex;

namespace Benchmarks;

internal static class Styles
{
    /// <summary>A row with a card, an icon and two texts, chosen and let go again.</summary>
    [Benchmark("Styles: another pattern for a row of a list")]
    private static Action Row()
    {
        var applier = Create("Shared/Row");
        return () => applier.SwitchPattern(applier.CurrentImprexPattern == ImprexPattern.Primary ? ImprexPattern.Tertiary : ImprexPattern.Primary);
    }

    [Benchmark("Styles: dress a button again")]
    private static Action Button() => Create("Shared/Button").Apply;

    [Benchmark("Styles: a new row from its template, dressed and gone again")]
    private static Action NewRow() => () => EngineObject.DestroyImmediate(Create("Shared/Row").SceneObject);

    private static ImprexApplier Create(string path)
    {
        var applier = Resources.Load<SceneObject>(path)!.Copy().GetComponent<ImprexApplier>()!;
        Loop.Step(0);
        return applier;
    }
}
