// Stands before every fragment program. Each one only says how a pixel looks; cutting by masks happens here. What no mask cuts is
// drawn by a second program: where software draws, a branch would cost every pixel the look-up.

in vec4 color;
in vec2 uv;
in vec2 uv1;
in vec2 uv2;
in vec2 uv3;
in vec3 normal;
in vec4 tangent;

uniform sampler2D _MainTex;
uniform float time;
#ifdef MASKED
in vec2 shapePlace;
uniform sampler2D shape;
uniform vec4 shapeUv;
#endif

out vec4 result;

vec4 shade();

float inside(vec2 place, vec2 low, vec2 high)
{
    vec2 within = step(low, place) * step(place, high);
    return within.x * within.y;
}

vec3 grey(vec3 light)
{
    return vec3(dot(light, vec3(0.299, 0.587, 0.114)));
}

// Steps are parts of the picture's longer side, so that a picture blurs alike at every resolution.
vec4 blurred(int reach, float steps, float falloff)
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    float step = max(max(size.x, size.y) / steps, 1.0);
    vec4 sum = vec4(0.0);
    float weights = 0.0;
    for (int y = -reach; y <= reach; y++)
    {
        for (int x = -reach; x <= reach; x++)
        {
            float weight = exp(-falloff * float(x * x + y * y) / float(reach * reach));
            vec4 pixel = textureLod(_MainTex, uv + vec2(x, y) * step / size, log2(step));
            sum += vec4(pixel.rgb * pixel.a, pixel.a) * weight;
            weights += weight;
        }
    }
    return vec4(sum.rgb / max(sum.a, 0.0001), sum.a / weights) * color;
}

void main()
{
    result = shade();
#ifdef MASKED
    result.a *= texture(shape, shapeUv.xy + shapePlace * shapeUv.zw).a * inside(shapePlace, vec2(0.0), vec2(1.0));
#endif
}
