/*
 * Carries out the engine's drawing on the window's graphics device. Uploads hang device objects on
 * the engine's textures and geometries, while shaders and render targets are made at their first
 * use. SetTarget chooses the window or a texture and stores the area, scale and matrix that Clear
 * and Draw rely on, so it must come before them. BeginFrame and EndFrame enclose a picture for the
 * window, and TakePicture reports it once. A new letterbox, a target set between frames and
 * shaders that follow time call Drawing.MarkChanged.
 */
using System.Numerics;
using Hushery.Engine;
using BlendMode = Raylib_cs.BlendMode;
using Rl = Raylib_cs.Rlgl;

namespace Hushery.Desktop;

/// <summary>Draws for the engine with the window's graphics device.</summary>
internal sealed unsafe class RaylibRenderer(string shaderFolder) : IRenderer
{
    private Rect target;
    private Matrix4x4 toViewport;
    private float scale = 1;
    /// <summary>
    /// Where the logical origin lies in the framebuffer, in pixels: the letterbox's corner for the
    /// window, 0 for a texture.
    /// </summary>
    private int left, bottom;

    private Letterbox letterbox;
    private bool isInFrame, hasNewPicture;

    /// <summary>Where the logical screen lies in the window.</summary>
    public Letterbox Letterbox
    {
        get => letterbox;
        set
        {
            // Setting the same value again must not count as a change.
            if (value == letterbox)
                return;
            letterbox = value;
            Drawing.MarkChanged();
        }
    }

    public void BeginFrame()
    {
        isInFrame = true;
        Rl.ClearColor(0, 0, 0, 255);
        Rl.ClearScreenBuffers();
        Rl.DisableBackfaceCulling();
        Rl.EnableDepthMask();
        // Alpha adds up on its own, else edges in transparent textures come out dark.
        Rl.SetBlendFactorsSeparate(Rl.SRC_ALPHA, Rl.ONE_MINUS_SRC_ALPHA, Rl.ONE, Rl.ONE_MINUS_SRC_ALPHA, Rl.FUNC_ADD, Rl.FUNC_ADD);
        // The library only stores the factors until this mode is chosen, so it comes after them.
        Rl.SetBlendMode(BlendMode.CustomSeparate);
    }

    public void EndFrame()
    {
        // The next frame's clearing begins on a clean table.
        Rl.DisableScissorTest();
        Rl.DisableDepthTest();
        Rl.EnableColorBlend();
        Rl.DisableVertexArray();
        Rl.DisableShader();
        Rl.ActiveTextureSlot(0);
        Rl.DisableFramebuffer();
        isInFrame = false;
        hasNewPicture = true;
    }

    /// <summary>Whether a picture was drawn since the last call, for the window to show.</summary>
    public bool TakePicture()
    {
        var isNew = hasNewPicture;
        hasNewPicture = false;
        return isNew;
    }

    /// <summary>
    /// The pixels are those of the whole texture, even when few rows have changed. At the same size
    /// only these rows are sent; otherwise the texture is made anew from all of them.
    /// </summary>
    public void Upload(Texture texture, ReadOnlySpan<Color32> pixels, int firstRow, int rows)
    {
        fixed (Color32* data = pixels)
        {
            if (texture.Device is DeviceTexture known && known.Width == texture.Width && known.Height == texture.Height)
            {
                known.SetRows(data + firstRow * texture.Width, firstRow, rows);
                return;
            }
            texture.Device?.Free();
            texture.Device = new DeviceTexture(texture, data);
        }
    }

    public void Upload(Geometry geometry)
    {
        if (geometry.Device is not DeviceGeometry device)
            geometry.Device = device = new DeviceGeometry();
        device.Set(geometry);
    }

    public void SetTarget(RenderTexture? texture, Rect area)
    {
        // A texture drawn between frames may be on show.
        if (!isInFrame)
            Drawing.MarkChanged();
        if (texture == null)
        {
            Rl.DisableFramebuffer();
            (left, bottom, scale) = (Letterbox.X, Letterbox.Y, Letterbox.Scale);
        }
        else
        {
            // TargetOf runs before the binding, which matters because making a target binds
            // framebuffers of its own.
            Rl.EnableFramebuffer(TargetOf(texture).Framebuffer);
            (left, bottom, scale) = (0, 0, 1);
        }
        target = area;
        // ToPixels uses the offset and scale set just above.
        var (x, y, width, height) = ToPixels(area);
        Rl.Viewport(x, y, width, height);

        // The viewport has whole pixels, the area may not. Without this text would be stretched by a hair and blur.
        Vector2 exactSize = area.Size * scale, size = Vector2.Max(new Vector2(width, height), Vector2.One);
        // The way from the viewport's rounded corner to the area's exact one, in pixels.
        var shift = area.Min * scale + new Vector2(left - x, bottom - y);
        // With scale 1.5 and no offset, an area from 1 to 4 is exactly 1.5 to 6, but its viewport
        // is 2 to 6. Then shift is -0.5, stretch 1.125 and move -0.125, which puts the edges back
        // at 1.5 and 6. The size is at least 1, so an empty viewport doesn't divide by zero.
        Vector2 stretch = exactSize / size, move = (exactSize + shift * 2) / size - Vector2.One;
        toViewport = Matrix4x4.CreateScale(stretch.X, stretch.Y, 1) * Matrix4x4.CreateTranslation(move.X, move.Y, 0);
    }

    public void Clear(Color? color)
    {
        // Clearing ignores the viewport; only the scissor keeps it inside the target's area.
        Scissor(target);
        // With the depth mask off, clearing would leave the depth buffer as it is.
        Rl.EnableDepthMask();
        if (color is { } wanted)
        {
            Color32 bytes = wanted;
            Rl.ClearColor(bytes.R, bytes.G, bytes.B, bytes.A);
        }
        else
        {
            // Without a colour only depth is cleared. The mask is lifted again below, else later
            // draws would leave no colour.
            Rl.ColorMask(false, false, false, false);
        }
        Rl.ClearScreenBuffers();
        Rl.ColorMask(true, true, true, true);
    }

    public void Draw(in DrawCall call)
    {
        // Nothing is drawn while texture or geometry isn't on the device, or when not even the
        // standard shader compiles.
        if (ShaderOf(call.Material.Shader, isMasked: call.Shape != null) is not { } shader || call.Texture.Device is not DeviceTexture texture || call.Geometry.Device is not DeviceGeometry geometry)
            return;
        if (call.Scissor is { } scissor)
            Scissor(scissor);
        else
            Rl.DisableScissorTest();
        if (call.UsesDepth)
            Rl.EnableDepthTest();
        else
            Rl.DisableDepthTest();
        if (call.Replaces)
            Rl.DisableColorBlend();
        else
            Rl.EnableColorBlend();

        if (shader.FollowsTime)
            Drawing.MarkChanged();
        // Vectors are rows here, so the call's own matrix works first and the fit to the viewport
        // after it.
        shader.Use(call, call.Matrix * toViewport, Time.GameTime);
        if (call.Shape?.Texture.Device is DeviceTexture shape)
        {
            Rl.ActiveTextureSlot(1);
            Rl.EnableTexture(shape.Id);
        }
        // Textures are bound to the active slot, and both Use and the mask may have left another
        // one active.
        Rl.ActiveTextureSlot(0);
        Rl.EnableTexture(texture.Id);
        geometry.Draw(call.FirstIndex, call.IndexCount);
    }

    public void ReadPixels(RenderTexture source, int x, int y, int width, int height, Span<Color32> pixels) =>
        TargetOf(source).Read(x, y, width, height, pixels);

    private static DeviceTarget TargetOf(RenderTexture texture)
    {
        if (texture.Device is not DeviceTarget device)
            texture.Device = device = new DeviceTarget(texture);
        return device;
    }

    /// <summary>
    /// Falls back step by step: from the masked version to the unmasked one, from a shader that
    /// fails to the standard one, and from that to null.
    /// </summary>
    private DeviceShader? ShaderOf(Shader shader, bool isMasked)
    {
        // A failed masked version is replaced by the shader itself, so it isn't compiled again at
        // each draw.
        if (shader.Device is DeviceShader known)
            return isMasked ? known.Masked ??= Compile(shader, isMasked) ?? known : known;
        var standard = Graphic.DefaultMaterial.Shader;
        if (shader.IsSupported)
        {
            shader.Device = Compile(shader, isMasked: false);
            // Remembers a failure, so the shader is tried and logged once. The call below then
            // finds either the new device shader or the standard one.
            shader.IsSupported = shader.Device != null;
            return shader.IsSupported || shader != standard ? ShaderOf(shader, isMasked) : null;
        }
        return shader == standard ? null : ShaderOf(standard, isMasked);
    }

    private DeviceShader? Compile(Shader shader, bool isMasked)
    {
        try
        {
            // The version must stand first in a shader's source, so the head goes before the
            // files' text.
            var head = isMasked ? "#version 330\n#define MASKED\n" : "#version 330\n";
            if (DeviceShader.Compile(head + Read("vertex"), head + Read("shared") + Read(shader.File)) is { } compiled)
                return compiled;
            Log.Error($"The graphics device refuses the shader '{shader.Name}'. What uses it is drawn plainly.");
        }
        catch (IOException exception)
        {
            Log.Error($"The shader '{shader.Name}' is missing, what uses it is drawn plainly: {exception.Message}");
        }
        return null;
    }

    private string Read(string name) => File.ReadAllText(Path.Combine(shaderFolder, name + ".glsl"));

    private void Scissor(Rect area)
    {
        var (x, y, width, height) = ToPixels(area);
        Rl.EnableScissorTest();
        Rl.Scissor(x, y, width, height);
    }

    // Edges are rounded, not sizes, so that neighbours neither overlap nor leave a gap.
    private (int X, int Y, int Width, int Height) ToPixels(Rect area)
    {
        // At scale 1.5, neighbours from 0 to 1 and 1 to 2 get the edges 0, 2 and 3, so they are 2
        // and 1 pixels wide. Rounded sizes would make both 2 and overlap.
        int x = Round(area.XMin * scale), y = Round(area.YMin * scale);
        return (left + x, bottom + y, Math.Max(0, Round(area.XMax * scale) - x), Math.Max(0, Round(area.YMax * scale) - y));
    }

    /// <summary>
    /// Halves go to the even number: 1.5 and 2.5 both give 2.
    /// </summary>
    private static int Round(float value) => (int)MathF.Round(value);
}
