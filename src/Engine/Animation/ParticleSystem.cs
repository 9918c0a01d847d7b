using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Sends out particles, squares that fade as they fly, and draws them. Sizes and ways are in the object's own units, so they
/// follow its scale.
/// </summary>
public sealed class ParticleSystem : Renderer, IAnimated
{
    // Whatever burst, rate and lifetime a template asks for.
    private const int MostParticles = 10_000;

    private readonly List<Particle> particles = [];
    private float time, owed;
    private bool playing, isLimitTold;

    /// <summary>The picture of a particle; without one it is the material's texture.</summary>
    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Whether new particles come while playing.</summary>
    [Setting] public bool Emits { get; set; } = true;

    [Setting] public float StartSize { get; set; } = 1;

    /// <summary>In seconds.</summary>
    [Setting] public float StartLifetime { get; set; } = 1;

    /// <summary>In units a second.</summary>
    [Setting] public float StartSpeed { get; set; } = 1;

    [Setting] public Color StartColor { get; set; } = Color.White;

    /// <summary>Particles a second.</summary>
    [Setting] public float Rate { get; set; } = 10;

    /// <summary>Particles at once when a round begins.</summary>
    [Setting] public int Burst { get; set; }

    /// <summary>Seconds for which one round sends out particles.</summary>
    [Setting] public float Duration { get; set; } = 5;

    [Setting] public bool Loops { get; set; } = true;

    /// <summary>Degrees around "up" into which particles fly.</summary>
    [Setting] public float Spread { get; set; } = 360;

    [Setting] public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>Sends out particles, or some are still on their way.</summary>
    public bool IsPlaying => IsActive && (playing || particles.Count > 0);

    protected override Texture? MainTexture => Sprite.Exists() ? Sprite.Texture : base.MainTexture;

    internal IReadOnlyList<Particle> Living => particles;

    /// <summary>Plays from time 0, without the particles of an earlier run.</summary>
    public void Play(bool withBelow = true)
    {
        foreach (var system in Systems(withBelow))
            system.Begin();
    }

    /// <summary>Sends out no more; what flies dies away.</summary>
    public void Stop(bool withBelow = true)
    {
        foreach (var system in Systems(withBelow))
            system.playing = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Animations.Add(this);
        if (PlaysWhenEnabled)
            Begin();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        playing = false;
        RemoveAll();
    }

    protected override void FillMesh(MeshBuilder mesh)
    {
        var uv = Sprite?.OuterUv ?? new Rect(0, 0, 1, 1);
        foreach (var particle in particles)
        {
            var size = new Vector2(particle.Size);
            var area = new Rect(new Vector2(particle.Position.X, particle.Position.Y) - size / 2, size);
            mesh.AddRect(area, uv, particle.Color.WithAlpha(particle.Color.A * (1 - particle.Age / particle.Lifetime)));
        }
    }

    void IAnimated.Advance(float seconds)
    {
        if (!IsPlaying)
            return;
        var wasEmpty = particles.Count == 0;
        for (var i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            particle.Age += seconds;
            particle.Position += particle.Velocity * seconds;
            if (particle.Age < particle.Lifetime)
            {
                particles[i] = particle;
                continue;
            }
            particles[i] = particles[^1];
            particles.RemoveAt(particles.Count - 1);
        }
        if (playing)
            Emit(seconds);
        if (!wasEmpty || particles.Count > 0)
            MarkMeshDirty();
    }

    private List<ParticleSystem> Systems(bool withBelow)
    {
        var systems = new List<ParticleSystem>();
        if (withBelow)
            SceneObject.GetAllBelow(systems);
        else
            systems.Add(this);
        return systems;
    }

    private void RemoveAll()
    {
        particles.Clear();
        MarkMeshDirty();
    }

    private void Begin()
    {
        RemoveAll();
        time = owed = 0;
        playing = true;
        Animations.Add(this);
        Send(Burst);
    }

    private void Emit(float seconds)
    {
        time += seconds;
        owed += seconds * Rate;
        var due = (int)owed;
        owed -= due;
        Send(due);
        if (time < Duration)
            return;
        playing = Loops;
        if (!Loops)
            return;
        time = 0;
        Send(Burst);
    }

    private void Send(int count)
    {
        if (!Emits)
            return;
        var room = MostParticles - particles.Count;
        if (count > room && !isLimitTold)
        {
            isLimitTold = true;
            Log.Warning($"{SceneObject.Path}: a particle system has at most {MostParticles} particles at once");
        }
        count = Math.Min(count, room);
        for (var i = 0; i < count; i++)
        {
            // Each has its own sector: by chance alone those of a burst would clump.
            var angle = Spread * ((i + Rng.Real()) / count - 0.5f) * (MathF.PI / 180);
            particles.Add(new Particle
            {
                Velocity = new Vector3(-MathF.Sin(angle), MathF.Cos(angle), 0) * StartSpeed,
                Size = StartSize,
                Lifetime = StartLifetime,
                Color = StartColor,
            });
        }
    }
}

internal struct Particle
{
    public Vector3 Position, Velocity;
    public float Size, Age, Lifetime;
    public Color Color;
}
