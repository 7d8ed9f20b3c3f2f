/*
 * Measures the engine's scene objects: a frame over idle ones, the copying of a template and its
 * loading from a file. Load writes a template of the wanted size, reads it back and removes the
 * file; CopyTemplate does this once beforehand, LoadTemplate in each run.
 */
using System.Text;

namespace Benchmarks;

internal static class Scenes
{
    [Benchmark("Engine: frame with 500 idle objects")]
    private static Action IdleFrame()
    {
        var root = new SceneObject("idle");
        for (var i = 0; i < 500; i++)
        {
            new SceneObject("item", typeof(RectTransform)).Transform.SetParent(root.Transform);
        }

        return () => Loop.Step(1 / 30f);
    }

    [Benchmark("Engine: copy a template of 50 objects")]
    private static Action CopyTemplate()
    {
        var template = Load(50);
        // Destroys the copy at once, so that copies don't add up over the runs; the time covers
        // both.
        return () => EngineObject.DestroyImmediate(template.Copy());
    }

    [Benchmark("Engine: load a template of 500 objects")]
    private static Action LoadTemplate() => () => Load(500);

    private static SceneObject Load(int count)
    {
        var root = Directory.CreateTempSubdirectory("benchmark").FullName;
        var text = new StringBuilder("<Template><RectTransform id='root'>");
        // Starts at 1 because the root counts as an object: 50 gives the root and 49 items.
        for (var i = 1; i < count; i++)
        {
            text.Append($"<RectTransform id='item{i}' sizeDelta='100, 20' anchoredPosition='0, {i}' pivot='0, 1'/>");
        }

        File.WriteAllText(Path.Combine(root, "Sample.xml"), text.Append("</RectTransform></Template>").ToString());
        // A new folder and a new ContentFolder for each call, so that an earlier load can't answer
        // this one. The template has to be loaded before the directory is deleted.
        var template = new ContentFolder(root).Load<SceneObject>("Sample")!;
        Directory.Delete(root, true);
        return template;
    }
}
