using System.Buffers;
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Drawing;

/// <summary>
/// The graphics card, while there is a surface to draw on. Everything that lives on it is made when first drawn
/// and made again for another card, so nothing else has to know when a surface opens or closes.
/// </summary>
internal sealed unsafe class GraphicsCard : IDisposable
{
    private readonly ConcurrentQueue<uint> forgottenTextures = new();
    private readonly ConcurrentQueue<Framebuffer> forgottenFramebuffers = new();
    private readonly Dictionary<uint, int> textureBytes = [];
    private readonly Dictionary<(ShaderSource Source, ShaderKeywords Keywords), ShaderProgram> programs = [];

    /// <summary>Uses the card that the current thread's OpenGL context belongs to.</summary>
    public GraphicsCard(Func<string, nint> findFunction)
    {
        Gl = GL.GetApi(findFunction);
        Batcher = new(this);
        Current = this;
    }

    /// <summary>Null while there is no surface; drawing then does nothing.</summary>
    public static GraphicsCard? Current { get; private set; }

    public GL Gl { get; }

    /// <summary>What the driver says of itself.</summary>
    public string Name => $"{Gl.GetStringS(StringName.Renderer)}, {Gl.GetStringS(StringName.Version)}";

    /// <summary>Where cameras without a target texture draw.</summary>
    public Framebuffer Screen { get; set; }

    public Batcher Batcher { get; }

    /// <summary>What all textures take, without their smaller copies.</summary>
    public long TextureBytes => textureBytes.Values.Sum(static bytes => (long)bytes);

    public ShaderProgram ProgramOf(ShaderSource source, ShaderKeywords keywords)
    {
        ref var program = ref CollectionsMarshal.GetValueRefOrAddDefault(programs, (source, keywords), out _);
        return program ??= FindAlike(source, keywords) ?? new(Gl, source, keywords);
    }

    /// <summary>Blackens what a window shows beside the game's picture.</summary>
    public void ClearAround()
    {
        if (Screen.X > 0 || Screen.Y > 0)
        {
            Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Screen.Handle);
            Gl.ColorMask(true, true, true, true);
            Gl.ClearColor(0, 0, 0, 1);
            Gl.Clear(ClearBufferMask.ColorBufferBit);
        }
    }

    public uint CreateTexture() => Gl.GenTexture();

    /// <summary>Lets go of a texture; any thread may ask for it.</summary>
    public void Forget(uint texture) => forgottenTextures.Enqueue(texture);

    /// <summary>Lets go of a place to draw; any thread may ask for it.</summary>
    public void Forget(Framebuffer framebuffer) => forgottenFramebuffers.Enqueue(framebuffer);

    /// <summary>Waits until everything is drawn.</summary>
    public void Finish() => Gl.Finish();

    public void DeleteForgotten()
    {
        while (forgottenFramebuffers.TryDequeue(out var framebuffer))
        {
            Delete(framebuffer);
        }

        while (forgottenTextures.TryDequeue(out var texture))
        {
            Gl.DeleteTexture(texture);
            textureBytes.Remove(texture);
        }
    }

    /// <summary>Gives a texture its size; it is transparent then.</summary>
    public void AllocateEmpty(uint texture, int width, int height)
    {
        Allocate(texture, width, height, []);
        Clear(texture);
    }

    /// <summary>Gives a texture its size and pixels.</summary>
    public void FillTexture(uint texture, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        var buffer = ArrayPool<Color32>.Shared.Rent(width * height);
        var premultiplied = buffer.AsSpan(0, width * height);
        for (var i = 0; i < pixels.Length; i++)
        {
            var pixel = pixels[i];
            premultiplied[i] = new(Multiply(pixel.R, pixel.A), Multiply(pixel.G, pixel.A), Multiply(pixel.B, pixel.A), pixel.A);
        }

        Allocate(texture, width, height, premultiplied);
        ArrayPool<Color32>.Shared.Return(buffer);
    }

    /// <summary>Gives a texture its size and pixels whose alpha is multiplied in, with their smaller copies.</summary>
    public void Allocate(uint texture, PixelBlock block)
    {
        Allocate(texture, block.Width, block.Height, block.Pixels.Span, hasSmallerCopies: block.SmallerCopies.Length > 0);
        foreach (var (index, copy) in block.SmallerCopies.Index())
        {
            Allocate(texture, copy.Width, copy.Height, copy.Pixels.Span, level: index + 1, hasSmallerCopies: true);
        }
    }

    /// <summary>Replaces a part of a texture by pixels whose alpha is multiplied in.</summary>
    public void FillPart(uint texture, int x, int y, int width, int height, ReadOnlySpan<Color32> pixels)
    {
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        fixed (Color32* data = pixels)
        {
            Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
    }

    public void SetSampling(uint texture, FilterMode filter, WrapMode wrap, bool hasSmallerCopies = false)
    {
        var nearness = (int)(filter == FilterMode.Point ? GLEnum.Nearest : GLEnum.Linear);
        var beyond = (int)(wrap == WrapMode.Clamp ? GLEnum.ClampToEdge : GLEnum.Repeat);
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, hasSmallerCopies ? (int)GLEnum.LinearMipmapLinear : nearness);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, hasSmallerCopies ? -0.6f : 0);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, nearness);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, beyond);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, beyond);
    }

    /// <summary>What was drawn, the lowest row first, with straight alpha.</summary>
    public Color32[] Read(Framebuffer source)
    {
        var pixels = new Color32[source.Width * source.Height];
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, source.Handle);
        fixed (Color32* data = pixels)
        {
            Gl.ReadPixels(source.X, source.Y, (uint)source.Width, (uint)source.Height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }

        for (var i = 0; i < pixels.Length; i++)
        {
            var pixel = pixels[i];
            if (pixel.A is not (0 or 255))
            {
                pixels[i] = new(Divide(pixel.R, pixel.A), Divide(pixel.G, pixel.A), Divide(pixel.B, pixel.A), pixel.A);
            }
        }

        return pixels;
    }

    /// <summary>What was drawn, at another size.</summary>
    public Color32[] Read(Framebuffer source, int width, int height)
    {
        if (source.Width == width && source.Height == height)
        {
            return Read(source);
        }

        var texture = CreateTexture();
        AllocateEmpty(texture, width, height);
        var smaller = CreateFramebuffer(texture, width, height);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, source.Handle);
        Gl.BlitFramebuffer(source.X, source.Y, source.X + source.Width, source.Y + source.Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        var pixels = Read(smaller);
        Delete(smaller);
        Forget(texture);
        return pixels;
    }

    /// <summary>Makes a place to draw into a texture, with depth and stencil.</summary>
    public Framebuffer CreateFramebuffer(uint texture, int width, int height)
    {
        var handle = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, handle);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        var depth = Gl.GenRenderbuffer();
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        Gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)width, (uint)height);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, depth);
        return new(handle, 0, 0, width, height) { DepthBuffer = depth };
    }

    public void Delete(Framebuffer framebuffer)
    {
        Gl.DeleteFramebuffer(framebuffer.Handle);
        Gl.DeleteRenderbuffer(framebuffer.DepthBuffer);
    }

    public void Dispose()
    {
        if (Current == this)
        {
            Current = null;
        }

        Gl.Dispose();
    }

    /// <summary>Many shaders colour their pixels alike and differ only in what is set around them.</summary>
    private ShaderProgram? FindAlike(ShaderSource source, ShaderKeywords keywords) => programs
        .FirstOrDefault(known => known.Value is not null && known.Key.Keywords == keywords && known.Key.Source.Shade == source.Shade).Value;

    private void Allocate(uint texture, int width, int height, ReadOnlySpan<Color32> pixels, int level = 0, bool hasSmallerCopies = false)
    {
        if (level == 0)
        {
            textureBytes[texture] = width * height * sizeof(Color32);
        }

        // The filter tells the driver beforehand whether to keep room for smaller copies.
        SetSampling(texture, FilterMode.Bilinear, WrapMode.Clamp, hasSmallerCopies);
        fixed (Color32* data = pixels)
        {
            Gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        }
    }

    /// <summary>It may be called in the middle of drawing, and leaves everything as it was.</summary>
    private void Clear(uint texture)
    {
        Span<bool> channels = stackalloc bool[4];
        Gl.GetBoolean(GetPName.ColorWritemask, channels);
        var former = (uint)Gl.GetInteger(GetPName.DrawFramebufferBinding);
        var target = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        Gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        Gl.ColorMask(true, true, true, true);
        Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
        Gl.ColorMask(channels[0], channels[1], channels[2], channels[3]);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, former);
        Gl.DeleteFramebuffer(target);
    }

    private static byte Multiply(byte part, byte alpha) => (byte)(((part * alpha) + 127) / 255);

    private static byte Divide(byte part, byte alpha) => (byte)Math.Min(255, ((part * 255) + (alpha / 2)) / alpha);
}

/// <summary>A place to draw, and which part of it the picture takes.</summary>
internal readonly record struct Framebuffer(uint Handle, int X, int Y, int Width, int Height)
{
    public uint DepthBuffer { get; init; }
}
