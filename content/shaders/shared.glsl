#version 330

// Stands before every fragment program. Each one only says how a pixel looks; cutting by masks happens here.

in vec4 color;
in vec2 uv;
in vec2 uv1;
in vec2 uv2;
in vec2 uv3;
in vec3 normal;
in vec4 tangent;
in vec2 shapePlace;

uniform sampler2D _MainTex;
uniform float time;
uniform bool hasShape;
uniform sampler2D shape;
uniform vec4 shapeUv;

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

void main()
{
    result = shade();
    if (hasShape)
        result.a *= texture(shape, shapeUv.xy + shapePlace * shapeUv.zw).a * inside(shapePlace, vec2(0.0), vec2(1.0));
}
